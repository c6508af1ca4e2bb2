import { DiscussionList } from "../tab/DiscussionList"

/** The rooms of the assistant, whichever chat the tab offers. */
const RoomListAIScreen = () => <DiscussionList chatTarget="ai" noIcon={false} />

export default RoomListAIScreen
