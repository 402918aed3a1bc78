/*
 * Hands the speech bubble class to page callbacks through Scope.
 */
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";

export const avatars = { AvatarChatView2 };

declare module "../driver/page/scope" {
  interface Scope {
    avatars: typeof avatars;
  }
}
