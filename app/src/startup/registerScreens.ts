/** Each screen family tells the navigators its screens: one line a family. */
import "@/screens/Family/register"
import "@/screens/Feeding/register"
import "@/screens/Home/register"
import "@/screens/ParentOffer/register"
import "@/screens/Profile/register"
import "@/screens/Settings/register"
import "@/screens/SignIn/register"
import "@/screens/StaticContent/register"
