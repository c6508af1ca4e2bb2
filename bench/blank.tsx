import { registerRootComponent } from "expo"
import { Text } from "react-native"

/** The cost of any app with this toolchain. The app's figures are ratios to it. */
registerRootComponent(() => <Text testID="blank">Blank</Text>)
