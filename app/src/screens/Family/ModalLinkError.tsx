import { AlertModal } from "@/design/overlays/AlertModal"

interface ModalLinkErrorProps {
  title: string
  description: string
  cta: string
  isVisible: boolean
  onClose: () => void
}

/** Tells why an invitation wasn't sent. */
export const ModalLinkError = ({ cta, onClose, ...props }: ModalLinkErrorProps) => (
  <AlertModal {...props} onClose={onClose} primaryAction={{ label: cta, onPress: onClose }} />
)
