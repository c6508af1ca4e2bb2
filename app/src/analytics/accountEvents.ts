/*
 * Turns the event names of the account, payment, chat, questionnaire and therapy flows into
 * functions with typed properties, so that the compiler catches a missing or misspelt property
 * where an event is logged. `bareEventLogger` serves events that declare no properties, and
 * `eventLogger` those whose type argument names them. Sign-up, the end of onboarding and purchases
 * call `logEventWithFBParams` directly, because an e-mail address or a phone number may come with
 * them. Payment events pass through `describePayment` first, which gives them one common shape.
 */
import { EURO_ISO4217 } from "./client"
import { bareEventLogger, eventLogger, logEventWithFBParams } from "./enrichment"
import {
  AUTH,
  CHAT,
  FAMILY,
  FORM,
  HEALTH_CARE,
  MARKETING,
  MISC_EVENTS,
  PAYMENT,
  PROFILE,
  SETTINGS,
  THERAPY,
  UPLOAD_FILES,
} from "./events"
import type { EventIdentity } from "./hashedIdentity"

/**
 * Neither form is converted here: 7 and "7" are handed on as two different values.
 */
type Id = number | string

// Sign-up and onboarding

export const logStartSignup = eventLogger<{ method: string }>(AUTH.START_SIGNUP)

/** The identity is only used to make digests; it is never sent itself. */
export const logSignup = (properties: { method: string }, identity: EventIdentity) =>
  logEventWithFBParams(AUTH.SIGNUP, properties, identity)

/**
 * `scenario` is the property that the onboarding events here share, from this one through the
 * steps and permissions to the end.
 */
export const logStartOnboarding = eventLogger<{ scenario: string }>(AUTH.ONBOARDING_START)

/**
 * The caller puts `stepScreenName` together: the third step of a screen named Intro is "Intro 2".
 */
export const logOnboardingStepAnswer = eventLogger<{
  scenario: string
  stepTitle: string
  /** The name of the scenario's screen, a space, and the step's index from 0. */
  stepScreenName: string
  answer: unknown
}>(AUTH.ONBOARDING_REMOTE_ANSWERS)

/**
 * E-mail and phone are part of the properties here and no third argument is given, while
 * `logSignup` keeps the identity apart from what it reports. Either may be left out.
 */
export const logEndOnboarding = (properties: {
  scenario: string
  email?: string
  phone?: string
}) => logEventWithFBParams(AUTH.ONBOARDING_END, properties)

export const logViewNotificationPermission = eventLogger<{ scenario: string }>(
  AUTH.VIEW_NOTIFICATION_PERM,
)

/**
 * Renaming a key changes what is handed on with the event, so the mixed spelling (`screen_name`
 * beside `scenario`) can't be tidied up without regard to those who read the events.
 */
export const logGrantNotificationPermission = eventLogger<{
  scenario: string
  screen_name: string
}>(AUTH.GRANT_NOTIFICATION_PERM)

// Profile and post-birth landing

export const logAddChild = eventLogger<{ screen?: string }>(PROFILE.ADD_CHILD)

export const logAddPregnancy = eventLogger<{
  screen?: string
  method: "dueDate" | "lastPeriod" | "pregnancyStart"
}>(PROFILE.ADD_PREGNANCY)

/**
 * One event covers both ways in which a pregnancy leaves the profile; `cause` alone tells them
 * apart.
 */
export const logDeletePregnancy = eventLogger<{ cause: "birth" | "end" }>(PROFILE.DELETE_PREGNANCY)

export const logParentOfferView = eventLogger<{
  origin: "future-child-card" | "progression-card"
}>(MARKETING.PARENT_OFFER.VIEW)

// Family sharing

export const logFamilyViewInfo = bareEventLogger(FAMILY.VIEW_INFO)
export const logFamilySelectShare = bareEventLogger(FAMILY.SELECT_SHARE)
export const logFamilyCreateInvite = bareEventLogger(FAMILY.CREATE_INVITE)
export const logFamilyShareInvite = bareEventLogger(FAMILY.SHARE_INVITE)
export const logFamilyRevokeInvite = bareEventLogger(FAMILY.REVOKE_INVITE)
export const logFamilyKick = bareEventLogger(FAMILY.KICK)

/**
 * The key is `Screen` with a capital, here and in the next modal event, but `screen` in
 * `logAddChild`: to a reader of the events these are different properties.
 */
export const logFamilyCoParentSelectInviteBanner = eventLogger<{ Screen: string }>(
  FAMILY.SELECT_INVITE,
)
export const logFamilyCoParentViewInviteModal = eventLogger<{ Screen: string }>(FAMILY.VIEW_INVITE)
export const logFamilyCoParentAcceptInvite = bareEventLogger(FAMILY.ACCEPT)
export const logFamilyCoParentDeclineInvite = bareEventLogger(FAMILY.DECLINE)
export const logFamilyCoParentLeave = bareEventLogger(FAMILY.LEAVE)

// Settings

export const logDeactivateAccount = bareEventLogger(SETTINGS.DELETE_ACCOUNT)
export const logPressActivateNotification = bareEventLogger(SETTINGS.ALLOW_NOTIFICATIONS)

// Consultations and uploads

export const logSelectItem = eventLogger<{
  content_type: "consultation"
  item_list_name: string
  item_list_id: Id
}>(MISC_EVENTS.SELECT_ITEM)

interface Payment {
  value: number
  currency?: string
}

/**
 * Adds the buyer's contact details to what was paid. They stay optional, so a purchase can be
 * logged without them.
 */
interface Purchase extends Payment {
  email?: string
  phone?: string
}

/**
 * Reads `value` and `currency` alone, so anything else that a payment object carries is left
 * behind. The default currency stands in for a missing or undefined one, not for an empty text.
 * For example, { value: 45 } gives revenue 45 in EURO_ISO4217 with one consultation item, and a
 * value of 0 stays as revenue 0.
 */
const describePayment = ({ value, currency = EURO_ISO4217 }: Payment) => ({
  items: [{ item_brand: "consultation" }],
  revenue: value,
  currency,
})

/**
 * Typed by the result of `describePayment`, so a change to that shape is checked here too. It
 * isn't exported: callers pass a plain `Payment` to the function below.
 */
const logPaymentInfo = eventLogger<ReturnType<typeof describePayment>>(PAYMENT.ADD_INFO)

export const logAddPaymentInfoConsultation = (payment: Payment) =>
  logPaymentInfo(describePayment(payment))

/**
 * `describePayment` would drop e-mail and phone, so they are taken out first and added again
 * beside its result.
 */
export const logPurchaseConsultation = ({ email, phone, ...payment }: Purchase) =>
  logEventWithFBParams(PAYMENT.PURCHASE, { ...describePayment(payment), email, phone })

/**
 * Logs the same event name as `logPurchaseConsultation`; `programName` is what marks a purchase as
 * part of a programme.
 */
export const logPurchaseTherapyConsultation = ({
  email,
  phone,
  programName,
  ...payment
}: Purchase & { programName: string }) =>
  logEventWithFBParams(PAYMENT.PURCHASE, {
    ...describePayment(payment),
    email,
    phone,
    programName,
  })

export const logUploadSuccess = eventLogger<{ fileSizeBytes?: number }>(UPLOAD_FILES.SUCCESS)

/**
 * The size may be unknown when an upload fails, but a message is required. Both failure events
 * share this shape and differ by name alone.
 */
type UploadFailure = { fileSizeBytes?: number; message: string }

export const logUploadError = eventLogger<UploadFailure>(UPLOAD_FILES.ERROR_UPLOADING)
export const logUploadErrorInitializing = eventLogger<UploadFailure>(
  UPLOAD_FILES.ERROR_INITIALIZING,
)
export const logUploadRetry = bareEventLogger(UPLOAD_FILES.RETRY)

// Chat and professionals

export const logChatSendMessage = eventLogger<{ child_age?: number; subject_id?: Id }>(
  CHAT.CHILD_SEND,
)

export const logMidwifeSendMessage = eventLogger<{ subject_id?: Id; pregnancy_weeks?: number }>(
  CHAT.PARENT_SEND,
)

/**
 * The type doesn't tie the two ages to the channel, so it is up to the caller to give the one that
 * fits.
 */
export const logSelectAIChatRoom = eventLogger<{
  channel: "AI_CHILD_CHAT" | "AI_PARENT_CHAT"
  kidAge?: number
  pregnancyWeeks?: number
}>(CHAT.SELECT_AI_ROOM)

export const logSelectHealthcareDescription = bareEventLogger(HEALTH_CARE.SELECT_PRO_DETAILS)

// Questionnaires

export const logViewFormScreen = eventLogger<{ formSlug: string; slug: string; type: string }>(
  FORM.VIEW_SCREEN,
)

export const logAnswerFormQuestion = eventLogger<{
  formSlug: string
  slug: string
  questionType: string
  answer: unknown
  /** What the answer stands for where it is a choice, else the answer itself. */
  answerValue: unknown
}>(FORM.ANSWER_QUESTION)

// Therapy programmes; `programName` is the programme's slug, numbers count from 1

type Program = { programName: string }

type ProgramContent = Program & {
  sessionNumber: number
  contentNumber: number
  contentType: "content" | "exercise"
  contentFormat?: string
}

/**
 * Viewing and finishing a content may also report its flow. Dropping the guided flow takes the
 * plain `ProgramContent`, without that property.
 */
type FollowedProgramContent = ProgramContent & { contentFlow?: string }

/**
 * Accepts null as well as a missing value, so a caller can pass on "no session completed yet" in
 * either form.
 */
type StartedProgram = Program & { lastSessionCompleted?: Id | null }

export const logViewTherapyLanding = eventLogger<Program & { origin_screen?: string }>(
  THERAPY.VIEW_LANDING,
)

export const logViewTherapyIntroVideo = eventLogger<
  Program & { flow: "guided" | "landing" | "picking"; sessionNumber?: number }
>(THERAPY.VIEW_INTRO_VIDEO)

export const logViewTherapyPreProgram = eventLogger<Program>(THERAPY.VIEW_PRE_PROGRAM)
export const logStartTherapyOnboarding = eventLogger<Program>(THERAPY.START_ONBOARDING)
export const logEndTherapyOnboarding = eventLogger<Program>(THERAPY.END_ONBOARDING)
export const logViewTherapyContent = eventLogger<FollowedProgramContent>(THERAPY.VIEW_CONTENT)
export const logDoneTherapyContent = eventLogger<FollowedProgramContent>(THERAPY.DONE_CONTENT)
export const logDropTherapyGuidedFlow = eventLogger<ProgramContent>(THERAPY.DROP_GUIDED_FLOW)

export const logSelectTherapyGuidedFlow = eventLogger<
  Program & { sessionNumber: number; chapterName?: string }
>(THERAPY.SELECT_GUIDED_FLOW)

/**
 * `startDate` is any text to the compiler; its format is the caller's to keep uniform.
 */
export const logBookTherapyConsultation = eventLogger<Program & { startDate: string }>(
  THERAPY.BOOK_CONSULTATION,
)

export const logOpenTherapyChatRoom = eventLogger<
  StartedProgram & { ctaOrigin: "dashboard-header" | "dashboardFooter" | "EndSessionScreen" }
>(THERAPY.OPEN_CHAT_ROOM)

export const logSendTherapyMessage = eventLogger<StartedProgram>(THERAPY.SEND_MESSAGE)

/**
 * `trackerValue` is unknown because its form depends on the tracker. Code that reads it has to
 * check it first.
 */
export const logFillTherapyTool = eventLogger<
  Program & {
    trackerName: string
    trackerValue: unknown
    sessionNumber?: number
    screen: "BottomSheetToolInput" | "toolTab"
  }
>(THERAPY.FILL_TOOL)

export const logViewTherapyToolTab = eventLogger<StartedProgram>(THERAPY.VIEW_TOOL_TAB)
export const logStartTherapyOffboarding = eventLogger<Program>(THERAPY.START_OFFBOARDING)
export const logEndTherapyOffboarding = eventLogger<Program>(THERAPY.END_OFFBOARDING)
