/*
 * Teaches the player skills as he reaches chapters and puts them into slots. A login and a change
 * of chapter go through the same lessons, and the client is sent the learned skills and the slots
 * together. It can also ask for a learned skill to be put into a free slot.
 */
import { arg, defineServerFeature, ensure, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { InlayOp, InlaySlot, type LearnedSkill, SkillPush, SkillRequest } from "@/battle/skills/protocol";
import { chapterChanged, profileOf } from "../core/player/profile";

const SLOT_COUNT = 6;

/** The skills that the road itself teaches. */
const LESSONS = [
  { sonType: 1, chapter: 1 },
  { sonType: 2, chapter: 2 },
  { sonType: 3, chapter: 3 },
  { sonType: 4, chapter: 5 },
];

export const skills = playerRecord("skills", () => ({
  learned: [] as LearnedSkill[],
  slots: Array<number>(SLOT_COUNT).fill(InlaySlot.Empty),
}));

function pushSkills(player: Player): void {
  const { learned, slots } = skills.of(player);
  player.push(SkillPush.learned, learned);
  player.push(SkillPush.inlaid, slots);
}

function knows(player: Player, sonType: number): boolean {
  return skills.of(player).learned.some((skill) => skill.sonType === sonType);
}

/** Answers whether there was an empty slot. */
function inlay(player: Player, sonType: number): boolean {
  const { slots } = skills.of(player);
  const slot = slots.indexOf(InlaySlot.Empty);
  if (slot >= 0) slots[slot] = sonType;
  return slot >= 0;
}

function learnUpTo(player: Player, reached: number): void {
  for (const { sonType, chapter } of LESSONS) {
    // Known skills are passed over, so the lessons can be run again at every login. Reaching
    // chapter 4 teaches types 1 to 3.
    if (chapter > reached || knows(player, sonType)) continue;
    skills.of(player).learned.push({ sonType, grade: 1, star: 1 });
    inlay(player, sonType);
    player.beforeCommit(pushSkills);
  }
}

export default defineServerFeature({
  requests: [
    on(SkillRequest.inlay, [0, arg.natural, InlayOp.FirstEmptySlot], (player, _slot, sonType) => {
      ensure(knows(player, sonType), "not learned");
      // A skill that has a slot already is not put in twice, since inlay runs only if the first
      // test fails.
      ensure(skills.of(player).slots.includes(sonType) || inlay(player, sonType), "no empty slot");
      pushSkills(player);
    }),
  ],
  listeners: [when(chapterChanged, learnUpTo)],
  onLogin(player) {
    // A profile below chapter 1 still gets the first lesson.
    learnUpTo(player, Math.max(1, profileOf(player).chapter));
    pushSkills(player);
  },
});
