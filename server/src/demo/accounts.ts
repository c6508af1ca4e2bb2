/**
 * Supplies the people and the one password from which the seeding code builds the demo. The lists
 * are linked only by equal email texts, so an address changed in one must be changed in the other
 * too.
 */
export const DEMO_PASSWORD = "Bonjour1"

/**
 * addFamilies looks an email up here by first name and takes the first match. A name must
 * therefore occur once and be spelled as it is there, or the account gets an empty email.
 */
export const DEMO_ACCOUNTS = [
  { email: "camille@demo.example", firstName: "Camille", about: "French, two children" },
  { email: "thomas@demo.example", firstName: "Thomas", about: "French, Camille's co-parent" },
  { email: "emma@demo.example", firstName: "Emma", about: "English, expecting a child" },
  { email: "olivia@demo.example", firstName: "Olivia", about: "English, follows her cycle" },
  { email: "nina@demo.example", firstName: "Nina", about: "English, a new account" },
  { email: "julie@demo.example", firstName: "Julie", about: "French, signs in with an SMS code" },
  { email: "grace@demo.example", firstName: "Grace", about: "English, signs in with an SMS code" },
]

/** The people on the page that stands in for Google and Apple. */
export const DEMO_IDENTITIES = [
  { email: "olivia@demo.example", givenName: "Olivia", note: "her account is linked" },
  {
    email: "julie@demo.example",
    givenName: "Julie",
    note: "her account can be linked after a code",
  },
  { email: "emma@demo.example", givenName: "Emma", note: "has an account without a phone number" },
  { email: "alex@demo.example", givenName: "Alex", note: "has no account yet" },
]
