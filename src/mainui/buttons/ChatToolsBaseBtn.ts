import { BarButton } from "./BarButton";

/** The base of the buttons beside the chat strip. */
export class ChatToolsBaseBtn extends BarButton {}
