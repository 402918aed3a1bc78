import type { TabPage } from "@/widgets/kit/Tab";
import type { ChatVO } from "../ChatVO";

/** A page of the chat frame. It knows where a line goes that is typed while it shows. */
export interface ChatPage extends TabPage {
  readonly channel: number;
  /** The key of what the empty line says, if a typed line shows elsewhere. */
  readonly invitation?: string | undefined;
  /** Sends a line that has passed the gate. */
  send(text: string): void;
  /** Why the player can't speak here now. */
  refusal(): string | undefined;
  /** Takes a line that has just arrived. */
  addOneChatVo?(vo: ChatVO): void;
}

export const isChatPage = (page: object | undefined): page is ChatPage => page !== undefined && "send" in page;
