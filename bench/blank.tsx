import { registerRootComponent } from "expo"
import { Text } from "react-native"

/** What any app of this toolchain costs: the figures of ours are ratios against it. */
registerRootComponent(() => <Text testID="blank">Blank</Text>)
