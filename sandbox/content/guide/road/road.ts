import type { GuideEntry } from "@/core/guide/GuideEntry";
import { GuideId, TrumpGuideEntry, WearGuideEntry } from "@/core/guide/GuideId";
import { ENLIVENER_CHAPTER, MASK_CHAPTER } from "../../advance/chapters";
import { SkgmChapter } from "../../shikigami/supplies";
import { DIVINE_CHAPTER } from "../../warband/chapters";
import { kill, level } from "../taskGoals";
import {
  activate,
  armCompanion,
  arrayCompanions,
  begin,
  collectIncome,
  drawAgain,
  evolve,
  feedCompanion,
  findTreasure,
  gatherCompanions,
  gatherSuit,
  guided,
  inlay,
  make,
  refine,
  refineBody,
  relieveCompanion,
  rescueCompanion,
  type Step,
  showOff,
  smeltLoot,
  smeltScrap,
  starCompanion,
  starUp,
  strengthen,
  Treasures,
  takeAlong,
  teachCompanions,
  train,
  wakeSoul,
  wear,
} from "./steps";

const { ride, wings, pet, talisman, blade, fire, fashion, artifact, enlivener, mask } = Treasures;

/**
 * By chapter, what the player is taught: first the function that the chapter opens, then one that is due again.
 * Any further lesson follows at once, and so has no guide unless the one before it is a hunt.
 * A function must be open by its chapter here.
 */
const LESSONS: Record<number, readonly Step[]> = {
  2: [guided(wear(3), GuideId.RoleWear)],
  3: [guided(smeltScrap, GuideId.Smelting)],
  4: [guided(strengthen(1), GuideId.Forging)],
  5: [
    guided(wear(6, 3), GuideId.RoleWear, WearGuideEntry.TaskBar),
    rescueCompanion,
    guided(takeAlong, GuideId.SkgmActive),
  ],
  6: [guided(begin(ride), GuideId.Trump, TrumpGuideEntry.Ride)],
  7: [guided(make, GuideId.MakeEquip), activate(ride)],
  8: [guided(activate(wings), GuideId.WingStar), wear(10, 6)],
  9: [guided(refine, GuideId.Refin), train(wings, 9), showOff(ride)],
  10: [guided(begin(pet), GuideId.Pet), strengthen(3, 1)],
  11: [guided(feedCompanion, GuideId.SkgmUpgrade), inlay, train(ride, 11), showOff(wings)],
  12: [guided(begin(talisman), GuideId.Trump, TrumpGuideEntry.Talisman), activate(pet)],
  13: [evolve, guided(collectIncome, GuideId.OfflineAward), starUp(pet, 13)],
  14: [guided(begin(blade), GuideId.Trump, TrumpGuideEntry.Blade), smeltLoot, starUp(ride, 14)],
  15: [guided(activate(blade), GuideId.Trump, TrumpGuideEntry.BladeStar), train(wings, 15)],
  16: [guided(begin(fire), GuideId.Fire), activate(talisman), starUp(wings, 16)],
  17: [guided(relieveCompanion, GuideId.SkgmUpBattle), strengthen(7, 3), train(pet, 17), starUp(ride, 17)],
  18: [wakeSoul, activate(fire), starUp(talisman, 18)],
  19: [train(talisman, 19), train(blade, 19), starUp(blade, 19)],
  23: [guided(begin(fashion), GuideId.Fashion), activate(fashion), starUp(fire, 23)],
  25: [guided(gatherSuit, GuideId.EquipSuit), train(ride, 25), starUp(wings, 25)],
  27: [guided(activate(artifact), GuideId.ArtifactStar), begin(artifact), starUp(talisman, 27)],
  [ENLIVENER_CHAPTER]: [activate(enlivener), begin(enlivener), starUp(artifact, ENLIVENER_CHAPTER)],
  [MASK_CHAPTER]: [activate(mask), strengthen(25, 24), starUp(enlivener, MASK_CHAPTER)],
};

const TRACKS = [ride, wings, pet, talisman, blade];
const CARDS = [...TRACKS, fire];
/** From here on what came later takes its turn, too. */
const LATER_CHAPTER = 46;
const LATER_TRACKS = [...TRACKS, artifact, enlivener];
const LATER_CARDS = [...CARDS, artifact, enlivener];

/** Without a lesson the tracks, the furnace and the anvil take turns, so that no loot is left lying in the bag. */
function upkeep(chapter: number): Step[] {
  const grade = Math.floor(chapter / 2) - 2;
  const chore = chapter % 2 === 0 ? strengthen(grade, grade - 1) : smeltLoot;
  const [tracks, cards] = chapter < LATER_CHAPTER ? [TRACKS, CARDS] : [LATER_TRACKS, LATER_CARDS];
  const [track = ride, card = ride] = [tracks[chapter % tracks.length], cards[chapter % cards.length]];
  return [train(track, chapter), chore, starUp(card, chapter)];
}

/** What a chapter asks for besides: more of what its own guide has shown, and a try at each later page of the companions. */
const ENCORES: Record<number, readonly Step[]> = {
  [SkgmChapter.Stars]: [starCompanion],
  22: [drawAgain],
  [SkgmChapter.Formation]: [arrayCompanions],
  [SkgmChapter.Talents]: [teachCompanions],
  [SkgmChapter.Artifacts]: [armCompanion],
  [SkgmChapter.Treasures]: [findTreasure],
  [DIVINE_CHAPTER - 1]: [gatherCompanions],
  [SkgmChapter.Hongmeng]: [refineBody],
};

/** By now the player knows the game. The hunts grow long, so that a day's play brings some six chapters. */
export const FIRST_LONG_CHAPTER = 14;

function hunt(chapter: number): Step {
  if (chapter < FIRST_LONG_CHAPTER) return kill(2 + chapter);
  return kill(chapter === FIRST_LONG_CHAPTER ? 150 : 180 + Math.floor(chapter / 4));
}

/** The guides that lead up to a boss. Those of the five notes tell the story `task_<chapter>` first. */
export const BOSS_GUIDES: Record<number, GuideEntry> = {
  1: { gid: GuideId.Chaper },
  2: { gid: GuideId.TaskButton },
  // Not as the function opens: the lesson's guide would switch it off again before it had called a boss.
  3: { gid: GuideId.AutoTask },
  // By now the player can own the transformation that the fifth boss gave a taste of.
  10: { gid: GuideId.TurnupSkill, gpm: 10 },
  18: { gid: GuideId.Cattle },
  ...Object.fromEntries([5, 15, 20, 25].map((chapter) => [chapter, { gid: GuideId.MainBoss, gpm: chapter }])),
};

/**
 * The tasks before a chapter's boss. A hunt comes first, while the chapter's news is shown, and a task that is done by
 * idling follows each lesson: a guide that started at once would cut off the one before.
 */
export function stepsOf(chapter: number): Step[] {
  if (chapter === 1) return [hunt(1)];
  const [first, second, ...unguided] = LESSONS[chapter] ?? upkeep(chapter);
  const lessons = [first, second && hunt(chapter), second, ...unguided, ...(ENCORES[chapter] ?? [])];
  // A night's income outruns the levels of the later chapters.
  const last = chapter < FIRST_LONG_CHAPTER ? level(2 * chapter) : hunt(chapter);
  return [hunt(chapter), ...lessons, last].filter((step) => step !== undefined);
}
