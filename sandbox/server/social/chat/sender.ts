import { SpeakerKind } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { cardOf, isResident, type Person } from "../people/people";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What this feature adds to the lines that somebody says, such as the marks beside the name. */
    chatSender?(person: Person): ChatLine;
  }
}

/** What a line tells of its sender. */
export function senderOf(person: Person): ChatLine {
  const { uid, name, sex, head, hfrm, vip, svip, grade, relife, apid, cap, cfrm = 0, pd } = cardOf(person);
  const isMaster = !isResident(person) && person.isGameMaster;
  const urt = isMaster ? SpeakerKind.GameMaster : SpeakerKind.Player;
  const line = { uid, name, sex, head, hfrm, vip, svip, grade, relife, apid, cfrm, urt, pd, fcap: cap };
  return Object.assign(
    line,
    ...person.world.features.having("chatSender").map((feature) => feature.chatSender(person)),
  );
}
