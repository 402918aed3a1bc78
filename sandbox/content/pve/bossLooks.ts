import type { BossTemp } from "@/battle/room/rules";
import { BossSkill } from "../battle/sampleSkills";
import { BOSSES, type CreatureEntry, SILENCER } from "../world/creatures/roster";

type BossLook = Pick<BossTemp, "name" | "model" | "head" | "skill">;

const look = ({ name, model, icon }: CreatureEntry, skill: number): BossLook => ({ name, model, head: icon, skill });

/** In the order of the chapters. The story speaks with those of chapters 1 and 3, and of every fifth up to 25. */
export const BossLooks = {
  // The bamboo valley
  tiger: look(BOSSES.tiger, BossSkill.quake),
  toad: look(BOSSES.toad, BossSkill.thunder),
  fox: look(BOSSES.fox, BossSkill.venom),
  viper: look(BOSSES.viper, BossSkill.needles),
  trueTiger: look(BOSSES.trueTiger, BossSkill.crescent),
  // The peach river
  crab: look(BOSSES.crab, BossSkill.quake),
  peachTree: look(BOSSES.peachTree, BossSkill.venom),
  carp: look(BOSSES.carp, BossSkill.frost),
  lantern: look(BOSSES.lantern, BossSkill.breath),
  bull: look(BOSSES.bull, BossSkill.meteor),
  // The snow pass
  ape: look(BOSSES.ape, BossSkill.quake),
  crane: look(BOSSES.crane, BossSkill.venom),
  turtle: look(BOSSES.turtle, BossSkill.frost),
  hare: look(BOSSES.hare, BossSkill.meteor),
  trueFox: look(BOSSES.trueFox, BossSkill.thunder),
  // The bamboo valley again
  panda: look(BOSSES.panda, BossSkill.needles),
  spider: look(BOSSES.spider, BossSkill.venom),
  floodDragon: look(BOSSES.floodDragon, BossSkill.thunder),
  cauldron: look(BOSSES.cauldron, BossSkill.breath),
  giant: look(BOSSES.giant, BossSkill.frost),
  // The peach river again
  boar: look(BOSSES.boar, BossSkill.quake),
  monkey: look(BOSSES.monkey, BossSkill.crescent),
  toadQueen: look(BOSSES.toadQueen, BossSkill.venom),
  roc: look(BOSSES.roc, BossSkill.thunder),
  silencer: look(SILENCER, BossSkill.meteor),
  // The snow pass again
  wolf: look(BOSSES.wolf, BossSkill.frost),
  pine: look(BOSSES.pine, BossSkill.needles),
  leviathan: look(BOSSES.leviathan, BossSkill.thunder),
  iceCrab: look(BOSSES.iceCrab, BossSkill.quake),
  torchDragon: look(BOSSES.torchDragon, BossSkill.breath),
};

export function lookOfChapter(chapter: number): BossLook {
  const looks = Object.values(BossLooks);
  return looks[(chapter - 1) % looks.length] ?? BossLooks.tiger;
}
