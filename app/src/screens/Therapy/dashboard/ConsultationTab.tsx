/*
 * Shows the consultation side of a followed programme and picks one view from the programme's
 * details: a loader while there are none, the choice of a child, the offer to book, or the booked
 * consultation. The checks run in that order because a booking needs a child. A booked
 * consultation changes from its upcoming view to the action plan once its end has passed.
 */
import type { PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"

import { useCancelTherapyConsultation, useConsultationDetail } from "@/api/consultations"
import { useTherapyDetails } from "@/api/therapies"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Loaded } from "@/design/Loaded"
import { Markdown } from "@/design/markdown/Markdown"
import { usePopup } from "@/design/overlays/Popup"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { therapyAppointmentCreators } from "@/store/slices/therapyConsultationAppointment"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { PROGRAM_FLOW } from "../../Consultation/booking/flows"
import { PaidConsultation } from "../../Consultation/PaidConsultation"
import { ConsultationIncomingContent } from "../../Consultation/upcoming/ConsultationIncomingContent"
import type { TherapyItemId } from "../register"
import { ChildChoice } from "../start/ChildChoice"
import { NEWBORN_PROGRAM } from "../start/PreProgramScreen"

/**
 * Shared by TabBody and Booked, whose keys, such as TITLE.DEFAULT, are relative to this prefix.
 */
const KEYS = { keyPrefix: "THERAPY.DEFAULT.DASHBOARD.TABS.CONSULTATIONS" }

/**
 * Falls back to the default heading when no title is passed, as for the loader and the upcoming
 * consultation; the action plan passes its own.
 */
const TabBody = ({ title, children }: PropsWithChildren<{ title?: string }>) => {
  const { t } = useTranslation("translation", KEYS)
  return (
    <Stack gap={16}>
      <Text font="h2" role="heading">
        {title ?? t("TITLE.DEFAULT")}
      </Text>
      {children}
    </Stack>
  )
}

interface ConsultationCardProps {
  title: string
  details: string
  onPress: () => void
}

const ConsultationCard = ({ title, details, onPress }: ConsultationCardProps) => (
  <Card
    testID="bookTherapyConsultation"
    direction="row"
    align="center"
    gap={16}
    padding={16}
    onPress={onPress}
  >
    <Pictogram name="Conversation" size={64} />
    <Stack grow gap={4}>
      <Text font="h4">{title}</Text>
      <Text>{details}</Text>
    </Stack>
    <Icon name="chevron_right" size={24} />
  </Card>
)

interface NoPaidProps {
  therapySlug: string
  /**
   * Compared with the stored id through String, so 12 and "12" count as the same item.
   */
  therapyItemId: TherapyItemId
  /**
   * Set by the time this renders, since ConsultationTab asks for a child first.
   */
  childId: number
}

/** Nothing is booked yet. */
const NoPaid = ({ therapySlug, therapyItemId, childId }: NoPaidProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.DASHBOARD.TABS.CONSULTATIONS.NO_PAID",
  })
  const dispatch = useAppDispatch()
  /** Paid before, when the booking failed or the app was closed. */
  const isPaid = useAppSelector(
    ({ therapyConsultationAppointment: { paidIntent, therapyItemId: paidItemId } }) =>
      paidIntent && String(paidItemId) === String(therapyItemId),
  )
  // Puts the programme, its item and the child into the store before the slots open, so the flow
  // doesn't start without knowing what is being booked.
  const book = () => {
    dispatch(
      therapyAppointmentCreators.setBaseInformation({
        therapySlug,
        therapyItemId: therapyItemId as string,
        childId,
      }),
    )
    PROGRAM_FLOW.open.slots()
  }
  // With a paid intent for this very item, the paid view replaces the booking card, so a second
  // booking can't be started from here.
  return (
    <Stack gap={24}>
      {isPaid ? (
        <PaidConsultation flow={PROGRAM_FLOW} />
      ) : (
        <ConsultationCard title={t("CARD.TITLE")} details={t("CARD.DESC")} onPress={book} />
      )}
      <Text font="h2" role="heading">
        {t("LIST.TITLE")}
      </Text>
      {["VIDEO_CONFERENCE", "ACTION_PLAN"].map(key => (
        <Stack.Row key={key} gap={12}>
          <Icon name="check_circle_fill" color="accentPrimary" />
          <Text grow>{t(`LIST.${key}`)}</Text>
        </Stack.Row>
      ))}
    </Stack>
  )
}

interface BookedProps {
  consultationId: number
  therapyItemId: TherapyItemId
}

const Booked = ({ consultationId, therapyItemId }: BookedProps) => {
  const { t } = useTranslation("translation", KEYS)
  const showPopup = usePopup()
  // Undefined until it has loaded; meanwhile the upcoming view below is rendered, as there is no
  // end to compare yet.
  const { data: consultation } = useConsultationDetail(consultationId)
  const { mutate, isPending } = useCancelTherapyConsultation({ therapyItemId })

  // An end equal to the present moment already counts as past. The clock is read while rendering,
  // so the change comes with the first render after the end.
  if (consultation && consultation.end.getTime() <= Date.now())
    return (
      <TabBody title={t("TITLE.ACTION_PLAN")}>
        {consultation.patientEmailContent ? (
          <Markdown.Memo content={consultation.patientEmailContent} />
        ) : (
          <Text>{t("STATES.ACTION_PLAN.EMPTY")}</Text>
        )}
      </TabBody>
    )

  // The popup waits for success, so it never announces a cancellation that failed.
  const handleCancel = () =>
    mutate(
      { id: consultationId },
      { onSuccess: () => showPopup(t("STATES.INCOMING_CONSULTATION.CANCEL_SUCCESS")) },
    )
  return (
    <TabBody>
      <ConsultationIncomingContent
        consultationId={consultationId}
        onCancelPress={handleCancel}
        isCancelling={isPending}
      />
    </TabBody>
  )
}

/** The programme's one consultation, from its booking to what the professional advises. */
const ConsultationTab = ({ therapyItemId }: { therapyItemId: TherapyItemId }) => {
  const reading = useTherapyDetails(therapyItemId)
  // Looks at all current children in the store, not at the one chosen for this programme; the
  // newborn variant is used only when there are none.
  const hasChild = useSelectCurrentChildren().length > 0
  const { data } = reading
  if (!data)
    return (
      <TabBody>
        <Loaded reading={reading} />
      </TabBody>
    )
  const { slug, childId, consultationId } = data
  // Has to come before the consultation is looked at, because NoPaid can't book without a child
  // id.
  if (!childId)
    return (
      <ChildChoice
        slug={slug}
        therapyItemId={therapyItemId}
        isForNewborn={slug === NEWBORN_PROGRAM && !hasChild}
      />
    )
  // If the details later come back without this id, the tab offers the booking again.
  if (consultationId)
    return <Booked consultationId={consultationId} therapyItemId={therapyItemId} />
  return <NoPaid therapySlug={slug} therapyItemId={therapyItemId} childId={childId} />
}

export default ConsultationTab
