/*
 * Decides the formations' red dots, one check for placing cards and one for grades and breaks.
 * Each exists for a single formation and, through `any`, for all of them while the switch is open.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ShikigamiSwitch } from "../model/protocol";

export const ZHENFA_EVENTS: readonly EventName[] = ["ZHENFA_INFO", "GOODS_UPDATE", "SHIKIGAMI_STAR_UPDATE"];

const held = (tid: number): number => App.goods.getCountByTId(tid);

/** Whether a place is free for an idle card, or one of the best idle cards is stronger than a placed one. */
function checkOneSkgmZfFightRp(formation: number): boolean {
  const { zhenfa, shikigami } = App;
  const placed = zhenfa.getFightList(formation);
  const idle = zhenfa.getAllNoFightList();
  const places = zhenfa.getSlotList(formation).length;
  // Nothing can be placed without an idle card or an open place.
  if (idle.length === 0 || places === 0) return false;
  if (places > placed.length) return true;
  // From here on at least one card is placed, so the minimum is a real power.
  const weakest = Math.min(...placed.map((card) => shikigami.getStarCapByType(card)));
  // Idle cards come strongest first. With two places holding 100 and 300, an idle 150 beats the
  // weakest and lights the dot.
  return idle.slice(0, places).some((card) => shikigami.getStarCapByType(card) > weakest);
}

/**
 * The two exclude each other: a grade is refused while a break is due, and a break before it is.
 */
const checkOneSkgmZfUpgradeRp = (formation: number): boolean =>
  App.zhenfa.gradeVerdict(formation, held).ok || App.zhenfa.breakVerdict(formation, held).ok;

const any = (check: (formation: number) => boolean) =>
  whileOpen(ShikigamiSwitch.Formation, () => App.zhenfa.formations().some(({ sonType }) => check(sonType)));

export const zhenFaChecks = {
  checkOneSkgmZfFightRp,
  checkOneSkgmZfUpgradeRp,
  checkSkgmZfFightRp: any(checkOneSkgmZfFightRp),
  checkSkgmZfUpgradeRp: any(checkOneSkgmZfUpgradeRp),
};
