import { type RouteProp, useRoute } from "@react-navigation/native"

/** A screen's parameters. Any can be missing: links and old notifications open screens, too. */
export const useScreenParams = <Params extends object>(): Partial<Params> =>
  useRoute<RouteProp<Record<string, Partial<Params> | undefined>>>().params ?? {}
