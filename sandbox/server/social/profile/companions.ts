/*
 * Tells the profile, under `gw`, which shikigami a person fields, keyed by slot. A player's come
 * from his kept state, with all that has grown on them. For a resident no state is read: his are
 * worked out on each call from his hours of play and his own chance, and carry less detail.
 */
import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { groupBy } from "@/core/utils/lists";
import { ShikigamiState } from "@/shikigami/growth/state/ShikigamiState";
import { SkgmType, type SlotRecord } from "@/shikigami/model/protocol";
import { cardRow, isLegend, isSummonType, slotOf } from "@/shikigami/model/rules";
import type { ShikigamiShown } from "@/social/profile/OtherPlayerVo";
import { stateOf } from "../../shikigami/shikigami";
import { isResident, type Person } from "../people/people";
import type { Resident } from "../people/Resident";

/** Another slot is filled after so many hours of play. */
const HOURS_A_SLOT = 2;
const HOURS_A_STAR = 12;

function companionsOf(player: Player): Record<number, ShikigamiShown> {
  const state = stateOf(player);
  const shown = ([slot, { s }]: [string, SlotRecord]) => {
    const grown = {
      ss: state.getStarByType(s),
      ms: state.getAwakeStar(cardRow(s)?.star ?? 0),
      life_grade: state.getLegendSKgmGrade(s),
      inhe: state.raisedCards[s] ?? 0,
    };
    return [slot, { s, ...grown, c: state.getSlotCap(Number(slot)) }];
  };
  return Object.fromEntries(Object.entries(state.upgradeInfo).map(shown));
}

function companionsOfResident(resident: Resident): Record<number, ShikigamiShown> {
  const { hours } = resident.progress;
  const chance = resident.chance("companions");
  const cards = rowsOf(SkgmType.Card).filter((card) => !isSummonType(slotOf(card)) && !isLegend(card));
  // After 5 hours floor(5 / 2) gives two slots, and under 2 hours none. Past the last group the
  // slice simply ends.
  const slots = Object.entries(groupBy(cards, slotOf)).slice(0, Math.floor(hours / HOURS_A_SLOT));
  return Object.fromEntries(
    slots.map(([slot, [first, ...others]]) => {
      const card = chance.pick([first, ...others]);
      const { sonType: s = 0, maxgrade = 0 } = card ?? {};
      // 48 hours with a draw of 0.5 give 1 + floor(24 / 12) = 3 stars. The cap keeps very old
      // residents within the card's own stars.
      const ss = Math.min(maxgrade, 1 + Math.floor((hours * chance.next()) / HOURS_A_STAR));
      // A passing state that knows only this star lets `getSlotCap` work out `c` as it does for a
      // player.
      const state = Object.assign(new ShikigamiState(), { upstarInfo: { [s]: ss } });
      return [slot, { s, ss, c: state.getSlotCap(Number(slot)) }];
    }),
  );
}

/** The companions that a person fields, by slot. */
export const fieldedBy = (person: Person): Record<number, ShikigamiShown> =>
  isResident(person) ? companionsOfResident(person) : companionsOf(person);

export default defineServerFeature({
  profile: (person) => ({ gw: fieldedBy(person) }),
});
