import { Element } from "@/battle/formulas/elements";
import type { BossTemp } from "@/battle/room/rules";
import { BossSkill } from "../battle/sampleSkills";
import { BOSSES as B, type CreatureEntry, SILENCER } from "../world/creatures/roster";

export type BossLook = Pick<BossTemp, "name" | "model" | "head" | "skill" | "disguised" | "foible">;

/** The great bosses fear an element, so that it matters whom the hero takes along. */
const look = ({ name, model, icon }: CreatureEntry, skill: number, foible?: number): BossLook => ({
  name,
  model,
  head: icon,
  skill,
  foible,
});

const { quake, thunder, venom, needles, crescent, breath, frost, meteor } = BossSkill;

/** Those that others refer to by name. */
export const BossLooks = {
  tiger: look(B.tiger, quake),
  fox: look(B.fox, venom),
  bull: look(B.bull, meteor, Element.Poison),
  trueFox: look(B.trueFox, thunder, Element.Elect),
  giant: look(B.giant, frost, Element.Burn),
};

const inTrueForm = (boss: BossLook): BossLook => ({ ...boss, name: `真·${boss.name}` });

/** The rulers of a far land come twice, and the second time in their true form. */
const twice = (...bosses: BossLook[]): BossLook[] => [...bosses, ...bosses.map(inTrueForm)];

const desertRulers = [look(B.scorpion, venom), look(B.sandSnake, needles), look(B.roc, thunder), look(B.buddha, quake)];

/** In the order of the chapters. The story speaks with those of chapters 1 and 3, and of every fifth up to 25. */
const ROAD: readonly BossLook[] = [
  // The bamboo valley
  BossLooks.tiger,
  look(B.toad, thunder),
  BossLooks.fox,
  look(B.viper, needles),
  look(B.trueTiger, crescent),
  // The peach river
  look(B.crab, quake),
  look(B.peachTree, venom),
  look(B.carp, frost),
  look(B.lantern, breath),
  BossLooks.bull,
  // The snow pass
  look(B.ape, quake),
  look(B.crane, venom),
  look(B.turtle, frost),
  look(B.hare, meteor),
  { ...BossLooks.trueFox, disguised: true },
  look(B.wolf, frost),
  look(B.pine, needles),
  look(B.leviathan, thunder),
  look(B.iceCrab, quake),
  BossLooks.giant,
  // The buried town
  ...desertRulers,
  look(SILENCER, meteor, Element.Elect),
  ...desertRulers.map(inTrueForm),
  look(B.general, crescent, Element.Elect),
  // The marsh
  ...twice(
    look(B.spider, venom),
    look(B.toadQueen, thunder),
    look(B.mossTree, needles),
    look(B.swampSnake, breath),
    look(B.mushroom, meteor, Element.Poison),
  ),
  // The sword valley
  ...twice(
    look(B.cauldron, breath),
    look(B.magma, quake),
    look(B.fireOx, meteor),
    look(B.blade, crescent),
    look(B.torchDragon, thunder, Element.Ice),
  ),
  // The maples
  ...twice(
    look(B.boar, quake),
    look(B.monkey, crescent),
    look(B.panda, needles),
    look(B.stoneLion, meteor),
    look(B.mapleTree, venom, Element.Ice),
  ),
  // The deep
  ...twice(
    look(B.jellyfish, thunder),
    look(B.yaksha, crescent),
    look(B.pearlTurtle, quake),
    look(B.floodDragon, frost),
    look(B.dragonKing, breath, Element.Burn),
  ),
  // The midnight market
  ...twice(
    look(B.parasol, needles),
    look(B.blackCat, venom),
    look(B.lanternQueen, breath),
    look(B.nightGuard, crescent),
    look(B.nightLord, meteor, Element.Burn),
  ),
  // The court of heaven
  ...twice(
    look(B.thunderCloud, thunder),
    look(B.goldenLion, quake),
    look(B.phoenix, breath),
    look(B.whiteDragon, frost),
    look(B.goldenGuard, crescent, Element.Poison),
  ),
  // The sea of stars
  ...twice(
    look(B.starWhale, frost),
    look(B.prism, needles),
    look(B.starFox, thunder),
    look(B.starMother, meteor),
    look(B.voidLord, breath, Element.Elect),
  ),
];

export function lookOfChapter(chapter: number): BossLook {
  return ROAD[(chapter - 1) % ROAD.length] ?? BossLooks.tiger;
}
