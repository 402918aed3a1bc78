import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { RoleHandler } from "@/battle/units/RoleHandler";
import { BETWEEN_EMOTICONS, type GuildWarLine } from "@/social/barrage/guildWarLines";

/** Lets a fighter say over his own head what his player has written; of several emoticons, the first. */
export function sayOverHead(fighter: BaseAvatarHandler | undefined, { text, emoticon }: GuildWarLine): void {
  if (!(fighter instanceof RoleHandler)) return;
  if (emoticon) fighter.popEmoticon(Number.parseInt(text.split(BETWEEN_EMOTICONS)[0] ?? "", 10));
  else fighter.chatPop(text);
}
