import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { groupBy } from "@/core/utils/lists";
import { SkgmType } from "@/shikigami/model/protocol";
import { isLegend, isSummonType, slotOf } from "@/shikigami/model/rules";
import type { ShikigamiShown } from "@/social/profile/OtherPlayerVo";
import { shikigami } from "../../shikigami/shikigami";
import { isResident } from "../people/people";
import type { Resident } from "../people/Resident";

/** Another slot is filled after so many hours of play. */
const HOURS_A_SLOT = 2;
const HOURS_A_STAR = 12;

function companionsOf(player: Player): Record<number, ShikigamiShown> {
  const { upgradeInfo, upstarInfo, lifeGrades } = shikigami.of(player);
  const slots = Object.entries(upgradeInfo);
  return Object.fromEntries(
    slots.map(([slot, { s }]) => [slot, { s, ss: upstarInfo[s] ?? 0, life_grade: lifeGrades[s] ?? 0 }]),
  );
}

function companionsOfResident(resident: Resident): Record<number, ShikigamiShown> {
  const { hours } = resident.progress;
  const chance = resident.chance("companions");
  const cards = rowsOf(SkgmType.Card).filter((card) => !isSummonType(slotOf(card)) && !isLegend(card));
  const slots = Object.entries(groupBy(cards, slotOf)).slice(0, Math.floor(hours / HOURS_A_SLOT));
  return Object.fromEntries(
    slots.map(([slot, [first, ...others]]) => {
      const card = chance.pick([first, ...others]);
      return [slot, { s: card?.sonType ?? 0, ss: 1 + Math.floor((hours * chance.next()) / HOURS_A_STAR) }];
    }),
  );
}

export default defineServerFeature({
  profile: (person) => ({ gw: isResident(person) ? companionsOfResident(person) : companionsOf(person) }),
});
