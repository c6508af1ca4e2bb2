/*
 * Ties the consultation routes to their screens, once for the type checker and once at run time.
 * The module declaration adds the parameters of some routes to `RouteParams`, and the calls below
 * it hand the loader of each screen to the registry. Registration is a side effect of importing
 * this module, so it must be imported before the routes are opened. The loaders use dynamic
 * imports, so a screen's code is not requested until its loader is called.
 */
import {
  COMMON_SCREEN_STACK,
  CONSULTATION_STACK,
  NAVIGATOR_NAMES,
  THERAPY_STACK,
} from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

/**
 * Merges into the interface declared by that module, so the keys must be the same constants that
 * are used for registration.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    /**
     * Only the id is required, so a caller can open the screen without having the whole
     * consultation.
     */
    [CONSULTATION_STACK.CONSULTATION_DETAIL_SCREEN]: { consultation: { id: number } }
    /** The consultation's `visioCode`. */
    [CONSULTATION_STACK.VISIO_CONF_SCREEN]: { visioId: string }
    /** Whether the slot was for the consultation of a programme. */
    [CONSULTATION_STACK.SLOT_UNAVAILABLE_SCREEN]: { isProgram: boolean }
    [COMMON_SCREEN_STACK.NUVO_SCREEN]: { isFromChat: boolean }
    [COMMON_SCREEN_STACK.NUVO_DETAILS]: { isFromChat: boolean }
  }
}

// These routes are registered without a navigator, so their names must not be shared between
// stacks. The programme's own versions of the booking steps are told apart by their
// `THERAPY_STACK` names.
registerScreens({
  [CONSULTATION_STACK.CONSULTATION]: () => import("./ConsultationScreen"),
  [CONSULTATION_STACK.CONSULTATION_INFO_SCREEN]: () => import("./ConsultationInfoScreen"),
  [CONSULTATION_STACK.CONSULTATION_DETAIL_SCREEN]: () => import("./ConsultationDetailScreen"),
  [CONSULTATION_STACK.APPOINTMENT_SCREEN_CONSULTATION]: () => import("./booking/AppointmentScreen"),
  [CONSULTATION_STACK.CHOICE_CHILD_SCREEN_CONSULTATION]: () =>
    import("./booking/ChoiceChildScreen"),
  [CONSULTATION_STACK.ADD_CONTEXT_SCREEN]: () => import("./booking/AddContextScreen"),
  [CONSULTATION_STACK.COMMUNICATION_TYPE_SCREEN]: () => import("./booking/CommunicationTypeScreen"),
  [CONSULTATION_STACK.CONSULTATION_SUCCESS_SCREEN]: () => import("./end/ConsultationSuccessScreen"),
  [CONSULTATION_STACK.SLOT_UNAVAILABLE_SCREEN]: () =>
    import("./end/UnavailableConsultationSlotScreen"),
  [CONSULTATION_STACK.ADD_TO_AGENDA_SCREEN_CONSULTATION]: () => import("./end/AddToAgendaScreen"),
  [CONSULTATION_STACK.VISIO_CONF_SCREEN]: () => import("./call/VisioConf"),
  [COMMON_SCREEN_STACK.NUVO_SCREEN]: () => import("./partner/NuvoScreen"),
  [COMMON_SCREEN_STACK.NUVO_DETAILS]: () => import("./partner/NuvoDetails"),
  [THERAPY_STACK.CONSULTATION_APPOINTMENT_SCREEN]: () => import("./programme/AppointmentScreen"),
  [THERAPY_STACK.CONSULTATION_QUESTION_SCREEN]: () => import("./programme/QuestionScreen"),
  [THERAPY_STACK.CONSULTATION_COMMUNICATION_TYPE_SCREEN]: () =>
    import("./programme/CommunicationTypeScreen"),
})

// Both stacks have routes of these names.
registerScreens(
  {
    // The navigator given as second argument tells these two screens from the programme's. In a
    // single object, the later entry of an equal name would replace the earlier one.
    [CONSULTATION_STACK.CONSULTATION_RECAP_SCREEN]: () =>
      import("./booking/ConsultationRecapScreen"),
    [CONSULTATION_STACK.CONSULTATION_PURCHASE_SCREEN]: () =>
      import("./payment/ConsultationPurchaseScreen"),
  },
  NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR,
)
registerScreens(
  {
    [THERAPY_STACK.CONSULTATION_RECAP_SCREEN]: () => import("./programme/ConsultationRecapScreen"),
    [THERAPY_STACK.CONSULTATION_PURCHASE_SCREEN]: () =>
      import("./programme/ConsultationPurchaseScreen"),
  },
  NAVIGATOR_NAMES.THERAPY_NAVIGATOR,
)
