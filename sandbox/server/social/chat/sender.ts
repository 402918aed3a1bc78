import { SpeakerKind } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { cardOf, isResident, type Person } from "../people/people";

/** What a line tells of its sender. */
export function senderOf(person: Person): ChatLine {
  const { uid, name, sex, head, hfrm, vip, svip, grade, relife, apid, cap, cfrm = 0, pd } = cardOf(person);
  const isMaster = !isResident(person) && person.isGameMaster;
  const urt = isMaster ? SpeakerKind.GameMaster : SpeakerKind.Player;
  return { uid, name, sex, head, hfrm, vip, svip, grade, relife, apid, cfrm, urt, pd, fcap: cap };
}
