/*
 * Builds the divine expedition: three areas with ten floors and forty bosses, together with their
 * strength, skills, finds and spoils. AREAS is flattened into a list of lines, and a boss's index
 * in that list sets its event id, attribute row, skill and weakness. Finds are then placed beside
 * the bosses, and each floor becomes one config string of event ids. Reordering or lengthening an
 * area therefore changes the ids and strength of the bosses after it.
 */
import type { TriggerEventTemp } from "@/core/config/rows";
import { eventPicture } from "@/pve/events/protocol";
import { BEAST_EXP, SKIN_POINT } from "@/warband/beast/rules";
import { STAR_IRON } from "@/warband/divine/area/protocol";
import { MiniGame, type MiniSkillTemp } from "@/warband/divine/miniGame";
import { EXPEDITION_AREAS, positionOf } from "@/warband/divine/positions";
import { EXPEDITION_BOSS } from "@/warband/divine/protocol";
import { DIVINE_REWARDS } from "@/warband/divine/rules";
import { BAND_TOKEN } from "@/warband/draw/protocol";
import { BandSwitch } from "@/warband/model/rules";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter, privilegeRows } from "../../core/privilegeRows";
import { points, prize, spirits } from "../../guide/daily/prizes";
import { creaturePortrait } from "../../world/creatures/recipes";
import { BOSSES as B, type CreatureEntry } from "../../world/creatures/roster";
import { DIVINE_CHAPTER } from "../chapters";
import { findsOf } from "./finds";
import { attrRow } from "./legion";

const FIRST_EVENT = 324_000;
/**
 * Leaves 500 ids for the boss events, of which 324000 to 324039 are in use.
 */
const FIRST_FIND = 324_500;
const BOSS_GROUP = 1000;
const FIRST_SKILL = 600;
const ELEMENTS = 6;

interface Area {
  name: string;
  floors: number;
  /** Those of a floor take turns in the lines, and the guardian stands in the last. */
  bosses: readonly CreatureEntry[];
  /**
   * One for each floor, in order. The list must be as long as floors, or the missing guardian
   * falls back to the wolf.
   */
  guardians: readonly CreatureEntry[];
}

/** The last is the guardian, above the line of the chest. */
const BOSSES = 4;
const AREAS: readonly Area[] = [
  { name: "星陨原", floors: 3, bosses: [B.wolf, B.blade, B.giant], guardians: [B.roc, B.buddha, B.trueTiger] },
  { name: "霜天城", floors: 3, bosses: [B.ape, B.iceCrab, B.jellyfish], guardians: [B.turtle, B.leviathan, B.trueFox] },
  {
    name: "焚神殿",
    floors: 4,
    bosses: [B.magma, B.fireOx, B.general],
    guardians: [B.blackCat, B.nightGuard, B.goldenGuard, B.torchDragon],
  },
];

/** Each boss has somewhat more life than the last, and strikes somewhat harder. */
const GROWTH = { life: 1.13, strength: 1.06 } as const;
/**
 * Multiplies life alone; a guardian's attack, defence and speed follow the common growth.
 */
const GUARDIAN_LIFE = 1.6;
const FIRST = { hp: 3600, atk: 260, def: 150, spd: 60 } as const;

/**
 * Harm and heal are in thousandths, so 1500 is the 150% of the description. The text repeats the
 * figure by hand, and both must change together.
 */
const SKILLS: readonly Omit<MiniSkillTemp, "id">[] = [
  { name: "裂地", desc: "每四回合震裂大地，造成冲锋150%的伤害。", harm: 1500, ani_effect: "boss_quake" },
  { name: "毒雾", desc: "每四回合喷吐毒雾，造成冲锋120%的伤害。", harm: 1200, ani_effect: "boss_venom" },
  {
    name: "噬魂",
    desc: "每四回合吞噬魂魄，造成冲锋100%的伤害并恢复攻击200%的气血。",
    harm: 1000,
    heal: 2000,
    ani_effect: "hit_shadow",
  },
];

/**
 * The key depends on the area and the rank of the boss but not on the floor, so the floors of an
 * area share their spoils.
 */
const spoilsKey = (area: number, isGuardian: boolean): string =>
  `divine_spoils_${area}${isGuardian ? "_guardian" : ""}`;
const amount = (tid: number, count: number) => ({ tid, count });

interface Line {
  area: number;
  floor: number;
  line: number;
  boss: CreatureEntry;
  isGuardian: boolean;
}

const lines: Line[] = AREAS.flatMap(({ floors, bosses, guardians }, index) =>
  times(floors, (floor) =>
    times(BOSSES, (line): Line => {
      const isGuardian = line === BOSSES - 1;
      const boss = (isGuardian ? guardians[floor] : bosses[line]) ?? B.wolf;
      return { area: index + 1, floor: floor + 1, line: line + 1 + Number(isGuardian), boss, isGuardian };
    }),
  ).flat(),
);
const picture = ({ icon }: CreatureEntry): string => `divine_${icon}`;

/**
 * Skills repeat every three bosses. The weakness steps by 5 around 6, giving 1, 6, 5, 4, 3, 2 and
 * then 1 again, so it stays within 1 to 6 and six bosses in a row cover every value.
 */
const events = lines.map(
  ({ area, floor, line, boss, isGuardian }, index): TriggerEventTemp => ({
    id: FIRST_EVENT + index,
    type: EXPEDITION_BOSS,
    name: boss.name,
    desc: "",
    reward: "",
    icon: picture(boss),
    index: positionOf(area, floor, line),
    avatar: `${boss.model},${isGuardian ? 1 : 0.8}`,
    p2: Number(isGuardian),
    preview: spoilsKey(area, isGuardian),
    miniattrid: BOSS_GROUP + index,
    miniskillid: `${MiniGame.Expedition},${FIRST_SKILL + (index % SKILLS.length)}`,
    weak: 1 + ((index * 5) % ELEMENTS),
  }),
);

/**
 * Growth compounds over the whole list and does not start afresh in a new area. The first boss has
 * 3600 life and 260 attack. The first guardian, at index 3, has 3600 × 1.13³ × 1.6, or 8311 life,
 * and 310 attack. The row ids must match the miniattrid of the events.
 */
const legions = lines.map(({ isGuardian }, index) => {
  const strength = GROWTH.strength ** index;
  const legion_atk = Math.round(FIRST.atk * strength);
  return attrRow(BOSS_GROUP + index, Math.round(1.25 * legion_atk), {
    legion_atk,
    legion_def: Math.round(FIRST.def * strength),
    legion_hp: Math.round(FIRST.hp * GROWTH.life ** index * (isGuardian ? GUARDIAN_LIFE : 1)),
    legion_spd: Math.round(FIRST.spd * strength),
  });
});

/** Every floor has a chest and a mine. */
const firsts = lines.filter(({ line }) => line === 1);
/**
 * Each floor reserves two ids, so the second floor starts at 324502.
 */
const finds = firsts.flatMap(({ area, floor }, index) => findsOf(area, floor, FIRST_FIND + 2 * index));

/** The lines of each floor, from the lowest up. */
const floors = Object.fromEntries(
  firsts.map(({ area, floor }) => {
    // Ids in a line are joined by commas and lines by "|". On the first floor 324000 to 324002
    // fill the first three cells and 324003 the fifth. A line without events would still leave an
    // empty cell, which keeps the later ones in place.
    const cells = times(BOSSES + 1, (line) =>
      [...events, ...finds].filter(({ index }) => index === positionOf(area, floor, line + 1)).map(({ id }) => id),
    );
    return [`DIVINE_EXPEDITION${area}_${floor}`, cells.map((ids) => ids.join()).join("|")];
  }),
);

/**
 * Spoils grow with the number of the area. In the second, a common boss gives 3 fruits, 4 tokens
 * and 8 star iron, and the guardian 7, 10 and 20 with skin points, spirits and points besides.
 */
const spoils = AREAS.flatMap((_area, index) => {
  const size = index + 1;
  return [
    [
      spoilsKey(size, false),
      prize(amount(BEAST_EXP, 1 + size), amount(BAND_TOKEN, 2 * size), amount(STAR_IRON, 4 * size)),
    ],
    [
      spoilsKey(size, true),
      prize(
        amount(BEAST_EXP, 3 + 2 * size),
        amount(SKIN_POINT, 3 * size),
        amount(BAND_TOKEN, 5 * size),
        amount(STAR_IRON, 10 * size),
        spirits(size),
        points(20 * size),
      ),
    ],
  ];
});
const ranks = [10, 8, 6, 4, 2].map((size, index) => [
  `${DIVINE_REWARDS.preview}_${index + 1}`,
  prize(points(20 * size), amount(SKIN_POINT, 3 * size), amount(BAND_TOKEN, 5 * size)),
]);

const functions = defineFunctions([{ id: BandSwitch.DivineArea, name: "神域远征", opens: atChapter(DIVINE_CHAPTER) }]);
const areas = AREAS.map(({ name: tempName, floors: p1 }, index) =>
  privilegeRows(EXPEDITION_AREAS, index + 1, [{ tempName, p1 }]),
);

/**
 * The merge starts from an empty object, so the table inside functions is left unchanged. Bosses
 * that return on several floors give the same file key more than once, which is harmless because
 * the picture is the same.
 */
export default defineContent(functions, {
  tables: {
    privilegetemp: Object.assign({}, functions.tables.privilegetemp, ...areas),
    triggereventtemp: rowsBy("id", [...events, ...finds]),
    minigameattrtemp: rowsBy("id", legions),
    minigameskilltemp: rowsBy(
      "id",
      SKILLS.map((skill, index) => ({ id: FIRST_SKILL + index, ...skill })),
    ),
    previewtemp: Object.fromEntries([...spoils, ...ranks]),
  },
  config: floors,
  files: Object.fromEntries(lines.map(({ boss }) => [eventPicture(picture(boss)), creaturePortrait(boss.creature)])),
});
