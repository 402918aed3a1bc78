import { chapterBossAttr } from "@/battle/formulas/foeAttributes";
import { bossLife } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type CampTemp, campsOfType } from "@/pve/campaign/camps";
import type { Resident } from "../social/people/Resident";

/** Of the life of a boss that everybody fights, so much falls to a resident for whom it is a match. */
const SHARE = { least: 0.05, most: 0.35 };
/** Against a weaker boss he does so much more at most. */
const MOST_SUPERIOR = 1.5;

const bossOf = ({ mapid }: CampTemp) => TemplateManager.getRow("bosstemp", mapid);

/** The strongest boss of a type that is a match for the resident, or else the first. */
export function matchFor({ progress }: Resident, type: number): CampTemp | undefined {
  const camps = campsOfType(type);
  return camps.findLast((camp) => (bossOf(camp)?.chapter ?? 0) <= progress.chapter) ?? camps[0];
}

/** What a resident has done to a boss of this type by the end of one fight, which no player has seen. */
export function damageInFight(resident: Resident, type: number, chance: ReturnType<Resident["chance"]>): number {
  const camp = matchFor(resident, type);
  const boss = camp && bossOf(camp);
  if (!boss) return 0;
  const lifeAt = (chapter: number) => chapterBossAttr(chapter).hp;
  const strength = Math.min(MOST_SUPERIOR, lifeAt(resident.progress.chapter) / lifeAt(boss.chapter));
  return strength * bossLife(boss) * chance.between(SHARE.least, SHARE.most);
}
