/*
 * Puts the player and the partner into one list, the player first, with the same head fields for
 * both, so that a view can draw the two alike.
 */
import { App } from "@/core/App";
import type { HeadRecord } from "@/widgets/names/BaseHeadView";

export interface Fighter extends HeadRecord {
  uid: number;
  name: string;
}

/** The player and the partner. */
export function pairOfPlayer(): Fighter[] {
  const {
    partner: uid,
    partnerName: name,
    partnerSex: sex,
    partnerHead: head,
    partnerHfrm: hfrm,
    partnerSvip,
  } = App.cp.cpInfo;
  const own = App.playerVo;
  const ownHead = { sex: own.sex, head: own.currentHead, hfrm: own.currentFrame, svip: own.svip };
  return [
    { uid: own.uid, name: own.name, ...ownHead },
    { uid, name, sex, head, hfrm, svip: partnerSvip },
  ];
}
