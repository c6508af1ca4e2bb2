import { goBack } from "@/navigation/navigate"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useSelectCurrentChildren } from "@/store/user"

import { AddKidComponent } from "./AddKidComponent"

const KidDetailScreen = () => {
  const { kidId } = useScreenParams<{ kidId: number }>()
  const child = useSelectCurrentChildren().find(({ id }) => id === kidId)
  return <AddKidComponent child={child} onKidSubmit={goBack} />
}

export default KidDetailScreen
