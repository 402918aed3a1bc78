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
  const { playerVo } = App;
  return [
    { ...playerVo, uid: playerVo.uid, name: playerVo.name },
    { uid, name, sex, head, hfrm, svip: partnerSvip },
  ];
}
