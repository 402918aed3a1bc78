/*
 * Joins a player's stored skill record to the shared skill rules and to the pushes that show it to
 * the client. The rules work on the record itself, so a change made through growthOf is a change
 * to what is stored, while goods, switches and the phantom god are looked up when the rules ask.
 * The pushes read the record when they run, so they have to run after the change they report.
 */
import { type Player, playerRecord } from "@sandbox/server/runtime";
import { stepOf } from "@/advance/shared/rules/curves";
import { InlaySlot, SkillPush } from "@/battle/skills/protocol";
import { emptySkillRecords, SkillState } from "@/battle/skills/SkillState";
import type { SchoolRules } from "@/cultivation/skills/rules/SchoolRules";
import { SkillGrowth } from "@/cultivation/skills/rules/SkillGrowth";
import { Fairy } from "@/fairy/finding/protocol";
import { PhantomAccount } from "../advance/phantom/PhantomAccount";
import { conditionTest } from "../core/conditions";
import { countOf } from "../core/goods/inventory";
import { isOpen } from "../core/switches";
import { fairyStar } from "../fairy/finding/fairies";

export const skills = playerRecord("skills", emptySkillRecords);

/** The rules of the player's skills, for the length of a request. */
export function growthOf(player: Player): SkillGrowth {
  return new SkillGrowth({
    state: new SkillState(skills.of(player)),
    countOf: (tid) => countOf(player, tid),
    test: conditionTest(player),
    isOpen: (switchId) => isOpen(player, switchId),
    knowsGenerals: () => fairyStar(player, Fairy.TianJiang) > 0,
    // A function, so the phantom account is built only when a rule needs it. Without a track row
    // the step is 0.
    phantom() {
      const phantom = new PhantomAccount(player);
      const track = phantom.trackRow();
      return { cards: phantom.god.getActCount(), step: track ? stepOf(track, phantom.getGrade()) : 0 };
    },
  });
}

/** Empty slots that the player has yet to reach are sent as locked. */
const shownSlots = (school: SchoolRules): number[] =>
  school.slots.map((held, slot) => (held > 0 || school.opens(slot) ? held : InlaySlot.Locked));

/**
 * The keys are also the facet names by which a payment picks the push to send.
 */
export const skillPushes = {
  books(player: Player): void {
    player.push(SkillPush.learned, skills.of(player).learned);
    // The locks exist only in what is sent: an empty slot out of reach goes out as locked while
    // the record keeps its 0.
    player.push(SkillPush.inlaid, shownSlots(growthOf(player).books));
  },
  shentong(player: Player): void {
    player.push(SkillPush.shentong, skills.of(player).shentong);
    player.push(SkillPush.shentongWorn, skills.of(player).shentongSlots);
  },
  secrets: (player: Player): void => player.push(SkillPush.secrets, skills.of(player).secrets),
  big: (player: Player): void => player.push(SkillPush.big, skills.of(player).big),
};
