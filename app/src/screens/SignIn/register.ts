/*
 * Ties the signed-out routes to their screens when it's imported, and tells TypeScript the params
 * of the three routes declared below. It exports nothing, so it has to be imported for its side
 * effects.
 */
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { registerFirstScreens, registerScreens } from "@/navigation/screenRegistry"

import { HomeSwiper } from "./HomeSwiper"
import type { OpenIdSigninParams } from "./OpenIdSignin"
import type { SignUpStep } from "./SignUpScreen"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [ANONYMOUS_STACK.OPENID_SIGNIN]: OpenIdSigninParams
    [ANONYMOUS_STACK.REGISTER]: { step: SignUpStep }
    [ANONYMOUS_STACK.RESET_PASSWORD_SCREEN]: { email: string }
  }
}

// Takes the component itself, so HomeSwiper loads along with this module.
registerFirstScreens({ [ANONYMOUS_STACK.SWIPER_SCREEN]: HomeSwiper })

// These are loaders: this map doesn't import a screen's module until its function is called.
registerScreens({
  [ANONYMOUS_STACK.LOGIN]: () => import("./LoginScreen"),
  [ANONYMOUS_STACK.VERIFICATION_CODE_SCREEN]: () => import("./VerificationCodeScreen"),
  [ANONYMOUS_STACK.OPENID_SIGNIN]: () => import("./OpenIdSignin"),
  [ANONYMOUS_STACK.ATTACH_SUGGESTION_SCREEN]: () => import("./AttachSuggestion"),
  [ANONYMOUS_STACK.REGISTER]: () => import("./SignUpScreen"),
  [ANONYMOUS_STACK.FORGOT_PASSWORD]: () => import("./ForgotPasswordScreen"),
  [ANONYMOUS_STACK.RESET_PASSWORD_SCREEN]: () => import("./ResetPasswordScreen"),
  [ANONYMOUS_STACK.SUCCESS_RESET_PASSWORD_SCREEN]: () => import("./SuccessResetPasswordScreen"),
})
