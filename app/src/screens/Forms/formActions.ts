/*
 * Turns the tags of a questionnaire into actions, sorted in the order in which they are carried
 * out. A tag is split into an action word and a text; the reader registered for that word turns
 * the text into arguments or gives undefined, and the list then leaves that tag out. Readers check
 * names against the lists here, the profile keys and the steps that tools register. Because some
 * values come from the remote config, the same tag can give another result once the config or the
 * tools change.
 */
import { getTools } from "@/navigation/toolRegistry"
import type { FormAction } from "@/store/slices/formRunner"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { userAnswersKeys } from "./profileAnswers"

/** The actions that can follow a questionnaire. */
export const FormActions = {
  USER_PROFILE: "userProfile",
  EXTERNAL_DATA: "externalData",
  NEXT_SCREEN: "nextScreen",
  NEXT_FORM: "nextForm",
  END_ONBOARDING: "endOnboarding",
  EVENT_TRACKING: "eventTracking",
  IN_APP_REDIRECTION: "inAppRedirection",
} as const

/** Screens between two questionnaires, as editors name them. Tools add their own. */
export const OnboardingMobileScreens = {
  NOTIFICATION_OPT_IN_NO_PERSONA: "optIn_NO_PERSONA",
  NOTIFICATION_OPT_IN_PREGNANCY_CONTENT: "optIn_PREGNANCY_CONTENT",
  NOTIFICATION_OPT_IN_PREGNANCY_TOOLS: "optIn_PREGNANCY_TOOLS",
  NOTIFICATION_OPT_IN_ALL_CHAT: "optIn_ALL_CHAT",
  NOTIFICATION_OPT_IN_PARENT_CONTENT: "optIn_PARENT_CONTENT",
  NOTIFICATION_OPT_IN_PARENT_TOOLS: "optIn_PARENT_TOOLS",
  NOTIFICATION_OPT_IN_FERTILITY_CONTENT: "optIn_FERTILITY_CONTENT",
  NOTIFICATION_OPT_IN_FERTILITY_TOOLS: "optIn_FERTILITY_TOOLS",
  FAMILY_CREATION: "familyCreation",
  FEATURES_BABY_3D: "featureToolsBaby3D",
  FEATURES_CONTENT_FERTILITY: "featureContentFertility",
  FEATURES_CONTENT_CHILD: "featureContentChild",
  FEATURES_CONTENT_PREGNANCY: "featureContentPregnancy",
  ONBOARDING_START: "onboardingStart",
  ONBOARDING_INTRO_1: "onboardingIntro1",
  PERSONALIZATION: "personalization",
  FORM_FAMILY_MEMBERS: "formFamilyMembers",
  ADD_KID_SCREEN: "addKidScreen",
  ADD_APPOINTMENT_CALENDAR: "appointmentFormScreen",
} as const

/** The places in the app to which a questionnaire can lead. */
export const InAppRedirectionScreens = {
  IRRA: "irra",
  CHAT: "chat",
  DAILY_TIP: "dailyTip",
  RECOMMENDATIONS: "recommendations",
  MYCHILD_TAB: "myChildTab",
  MYHEALTH_TAB: "myHealthTab",
  FAMILY_ACCOUNT: "familyAccount",
} as const
export type InAppRedirectionScreen =
  (typeof InAppRedirectionScreens)[keyof typeof InAppRedirectionScreens]

const BETWEEN_WORD_AND_ARGUMENTS = "_==_"

type Arguments = Record<string, string>

/**
 * Compares with the values of a list, not its keys: familyCreation is found, FAMILY_CREATION
 * isn't.
 */
const isOneOf = (values: object, value: string) => Object.values(values).includes(value)

/**
 * A tool without onboarding steps counts as having none. Looking at own keys only keeps inherited
 * names such as toString from passing as a step.
 */
const isToolStep = (name: string) =>
  getTools().some(({ onboardingSteps = {} }) => Object.hasOwn(onboardingSteps, name))

/** A value in the tag, or that of the setting it names. */
const readValue = ([kind, value = ""]: string[], written: string) => {
  // Any kind other than the written one or remoteConfig gives an empty text, which the callers
  // treat as no value. For nextForm, "formSlug:sleep" gives sleep, while "slug:sleep" gives
  // nothing.
  if (kind === written) return value
  return kind === "remoteConfig" ? remoteConfig().getValue(value).asString() : ""
}

/**
 * Reads "a:1,b:2,a:3" as a = 3 and b = 2, since a later pair replaces an earlier one. Items that
 * lack a key or a value are dropped without refusing the rest.
 */
const readPairs = (text: string): Arguments =>
  Object.fromEntries(
    text
      .split(",")
      .map(item => item.split(":").map(part => part.trim()))
      .flatMap(([key, value]) => (key && value ? [[key, value]] : [])),
  )

/** Reads the arguments of a tag, by action. Undefined if they make no sense. */
const READERS: Record<string, (text: string) => Arguments | undefined> = {
  [FormActions.END_ONBOARDING]: text => {
    const [kind, scheme, rest] = text.split(":")
    return kind === "deepLink" && rest ? { deepLink: `${scheme}:${rest}` } : undefined
  },
  [FormActions.NEXT_FORM]: text => {
    const slug = readValue(text.split(":"), "formSlug")
    return slug ? { slug } : undefined
  },
  [FormActions.NEXT_SCREEN]: text => {
    const screenName = readValue(text.split(":"), "screen")
    // The check also covers a name that came from the remote config, so an unknown screen there
    // refuses the tag.
    return isOneOf(OnboardingMobileScreens, screenName) || isToolStep(screenName)
      ? { screenName }
      : undefined
  },
  [FormActions.USER_PROFILE]: text => {
    const [key, value] = text.split(":")
    // Only keys listed in userAnswersKeys get through, which keeps a tag from changing other
    // fields of the profile.
    return userAnswersKeys.includes(key) && value ? { [key]: value } : undefined
  },
  [FormActions.EVENT_TRACKING]: text => {
    const pairs = readPairs(text)
    // An event needs a name; the other pairs stay beside it as its details.
    return pairs.event ? pairs : undefined
  },
  [FormActions.EXTERNAL_DATA]: text => {
    const pairs = readPairs(text)
    return Object.keys(pairs).length ? pairs : undefined
  },
  [FormActions.IN_APP_REDIRECTION]: text => {
    const { screenName = "" } = readPairs(text)
    // Drops the pairs other than screenName, so "screenName:chat,other:x" leads to chat with
    // nothing else.
    return isOneOf(InAppRedirectionScreens, screenName) ? { screenName } : undefined
  },
}

/**
 * Arguments can be null, as for a plain endOnboarding, or hold something other than text. Both
 * give undefined.
 */
export const getTextArgument = (action: FormAction, name: string) => {
  const value = action.arguments?.[name]
  return typeof value === "string" ? value : undefined
}

/** Parses one of the tags that the server returns for a questionnaire's answers. */
export const parseOneFormActions = (tag: string): FormAction | undefined => {
  // This is the one action that may stand without a text; a bare "nextForm" fails the check below.
  if (tag === FormActions.END_ONBOARDING) return { action: tag, arguments: null }
  const [action, text, ...more] = tag.split(BETWEEN_WORD_AND_ARGUMENTS)
  // A second separator makes the tag ambiguous, so it is refused. The look at own keys must come
  // before the call, or "toString" would run a method inherited from Object.
  if (text === undefined || more.length || !Object.hasOwn(READERS, action)) return undefined
  const found = READERS[action](text)
  return found && { action, arguments: found }
}

/**
 * What stores or reports something comes before what leaves the screen. An action missing from
 * this list would get rank -1 and come first, so a new one has to be added here too.
 */
const ORDER: string[] = [
  FormActions.USER_PROFILE,
  FormActions.EVENT_TRACKING,
  FormActions.EXTERNAL_DATA,
  FormActions.NEXT_SCREEN,
  FormActions.NEXT_FORM,
  FormActions.END_ONBOARDING,
  FormActions.IN_APP_REDIRECTION,
]

export const sortActions = (one: FormAction, other: FormAction) =>
  ORDER.indexOf(one.action) - ORDER.indexOf(other.action)

/**
 * No tags give an empty list. The filter has to run before the sort, which reads the action of
 * each entry. Actions of equal rank stay in the order of their tags.
 */
export const getFormActions = (tags: readonly string[] = []) =>
  tags
    .map(parseOneFormActions)
    .filter(action => !!action)
    .sort(sortActions)
