import { gradeCurves } from "@/advance/shared/rules/curves";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { Fairy, FairyTrack } from "../../protocol";
import { fairyFrame, growthIcons } from "../growthArt";

/** What differs between the dragons and the ten bodies, which both are activated by a condition and then fed. */
export interface FedKind {
  fairy: Fairy;
  track: number;
  event: EventName;
  grade(sonType: number): number;
  exp(sonType: number): number;
  send(op: number, sonType: number): void;
  background(icon: number): string;
  nameIcon(icon: number): string;
  stars: { lit: string; unlit: string };
  /** One at its top keeps its bar, filled to the end. */
  keepsBar?: true;
}

export const dragonKind: FedKind = {
  fairy: Fairy.Dragons,
  track: FairyTrack.Dragons,
  event: "FIND_FAIRY_DRAGON",
  grade: (dragon) => App.ff.getGradeBySub(dragon),
  exp: (dragon) => App.ff.getDragonExp(dragon),
  send: (op, dragon) => FindFairyMsgProxy.autoUpgrade(op, dragon),
  background: growthIcons.getFindDrgonBg,
  nameIcon: growthIcons.getFindDrgonName,
  stars: { lit: fairyFrame("ff_dragon_light"), unlit: fairyFrame("ff_dragon_gray") },
  keepsBar: true,
};

export const bodyKind: FedKind = {
  fairy: Fairy.TenBodies,
  track: FairyTrack.TenBodies,
  event: "FIND_FAIRY_TEN_AVATAR",
  grade: (body) => App.ff.getTenAvatarBySub(body),
  exp: (body) => App.ff.getTenAvatarExp(body),
  send: (op, body) => FindFairyMsgProxy.avatarUpgrade(op, body),
  background: growthIcons.getFindTenBodyBg,
  nameIcon: growthIcons.getFindTenBodyName,
  stars: { lit: fairyFrame("ff_body_light"), unlit: fairyFrame("ff_body_gray") },
};

export const isConditionReached = ({ p3, p4 }: UpgradeTemp): boolean =>
  PrivilegeHelp.checkReachByCondType(Number(p3), Number(p4));

/** Whether a dragon or a body can be activated or fed. */
export function canGrow(kind: FedKind, row: UpgradeTemp): boolean {
  if (App.ff.getStarGrade(kind.fairy) === 0) return false;
  const grade = kind.grade(row.sonType);
  if (grade === 0) return isConditionReached(row);
  return grade < row.maxgrade && App.goods.getCountByTId(costOf(row).tid) > 0;
}

/** The exp that it has, or what it would begin with. */
export const expOf = (kind: FedKind, row: UpgradeTemp): number =>
  Math.max(kind.exp(row.sonType), gradeCurves.needExp(row, 1));
