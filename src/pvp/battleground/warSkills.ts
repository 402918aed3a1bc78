import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { SkillTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GApp } from "@/core/GApp";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { Alert } from "@/core/ui/Alert";
import { sumOf } from "@/core/utils/lists";
import type { DisplayObject } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import type { BattleMode, BattleRecord } from "./BattleMode";
import type { SkillsCast } from "./protocol";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The war skill that is cast on players alone. The item that buys it buys all. */
    LXW_SKILL_ID_1: number;
    /** The one that revives. It is never queued. */
    LXW_SKILL_ID_4: number;
  }
}

type Queue = Pick<BattleRecord, "skills" | "skillcd">;

const skillRow = (id: number) => TemplateManager.getRow("skilltemp", id);

export const warSkillItem = (): number => skillRow(StaticData.LXW_SKILL_ID_1)?.p1 ?? 0;

/** The items that are not promised to a skill in the queue: each is paid for as it is cast. */
export function spareSkillItems({ skills }: Queue): number {
  const promised = sumOf(skills, (id) => skillRow(id)?.p2 ?? 0);
  return Math.max(0, App.goods.getCountByTId(warSkillItem()) - promised);
}

/** When the cooldowns began, by how many ms ago each skill was cast. */
export const cooldownsOf = (cast: SkillsCast): BattleRecord["skillcd"] =>
  Object.fromEntries(Object.entries(cast).map(([id, ago]) => [id, GApp.timer - ago]));

export function isCooling({ skills, skillcd }: Queue, { id, cd = 0 }: SkillTemp): boolean {
  const since = skillcd[id];
  return skills.includes(id) || (since !== undefined && since + cd * MS_PER_SECOND > GApp.timer);
}

/** Whether a war skill can be bought now. If not, the player is told why. */
export function canBuyWarSkill(queue: Queue, skill: SkillTemp | undefined, cost = 0, aliveKey = "lxw47"): boolean {
  const refusal = refusalOf(queue, skill, aliveKey);
  if (refusal) showTip(refusal);
  if (refusal || !TemplateManager.getRow("goodstemp", skill?.p1 ?? 0)) return false;
  const missing = cost - spareSkillItems(queue);
  if (missing > 0) OutputAlert.show(skill?.p1 ?? 0, missing);
  return missing <= 0;
}

function refusalOf(queue: Queue, skill: SkillTemp | undefined, aliveKey: string): string | undefined {
  if (!skill) return "lxw30";
  if (skill.id === StaticData.LXW_SKILL_ID_4 && !App.player.playerHandler.isDie) return aliveKey;
  return isCooling(queue, skill) ? "familybattle25" : undefined;
}

/** Buys it after a question, which ends with the view that asks. */
export function offerWarSkill(asker: DisplayObject, mode: BattleMode, skill: SkillTemp | undefined): void {
  if (!canBuyWarSkill(mode.record, skill, skill?.p2, mode.aliveKey) || !skill) return;
  const { name: item = "" } = TemplateManager.getRow("goodstemp", skill.p1 ?? 0) ?? {};
  const question = Language.getString("lxw50", skill.name, skill.desc ?? "", skill.p2 ?? 0, item);
  asker.own(Alert.offer(question, { confirm: () => mode.buySkill(skill.id) }));
}
