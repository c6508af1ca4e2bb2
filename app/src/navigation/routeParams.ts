/**
 * The parameters of each route. A family tells those of its screens in its `register.ts`:
 *
 *   declare module "@/navigation/routeParams" {
 *     interface RouteParams {
 *       [JOURNALING_STACK.ADD_MEAL_SCREEN]: AddMealParams
 *     }
 *   }
 */
// biome-ignore lint/suspicious/noEmptyInterface: each family adds its own
export interface RouteParams {}
