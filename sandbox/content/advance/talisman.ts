/*
 * Describes the talisman system as one recipe: its track, skill, five cards, talents and fetters.
 * cardSystemContent turns the recipe into content, and the export adds the page names and the
 * animations to that. One table of drawings feeds both the still pictures on the cards and the
 * moving sheets, so a talisman looks the same wherever it is shown.
 */
import { TailsmanJump } from "@/advance/talisman/protocol";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { SkillType } from "@/battle/records/SkillType";
import { AlbumType } from "@/collection/album/albumRows";
import { defineContent } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { effectSheets } from "../widgets/effects/effectSheets";
import { joinSheets } from "../world/figureSheets";
import { showpieceSheets, stillOf } from "./looks/showpiece";
import { summoned } from "./looks/skillLooks";
import { bell, cauldron, mirror, pagoda, seal } from "./looks/talismans";
import { cardSystemContent } from "./shared/cardSystemContent";
import { godwareCard } from "./shared/godwareSource";

/**
 * Keyed by model number. The cards below repeat each number as a string in their model field, and
 * the two must match for a card to find its animation.
 */
const LOOKS = { 7101: bell, 7102: mirror, 7103: cauldron, 7104: pagoda, 7105: seal };

/**
 * The special texts repeat the attribute values by hand, so both must change together;
 * boss_dmg_def is in per mille, and 80 is told as 8%. By the formula of addSkill, a share of 1600
 * makes 160% damage at level 1 and 376% at level 10. The last card spreads godwareCard after its
 * own fields, so whatever that names wins.
 */
const content = cardSystemContent(talismanSystem, {
  name: "法器",
  art: ["bronze-bell", "jade"],
  mood: "mystic",
  opens: atChapter(12),
  preview: "祭起法器，引雷诛邪",
  gradeLink: TailsmanJump.grade,
  cardsLink: TailsmanJump.cards,
  food: { name: "炼器砂", art: ["powder", "bronze"] },
  skill: {
    name: "法器镇邪",
    art: ["lightning-helix", "violet"],
    type: SkillType.Talisman,
    share: 1600,
    show: { atktype: "bruise", attack: "skill_thunder", bruise: "hit_thunder", bruiseDelay: 280, atkrange: 260 },
  },
  album: AlbumType.Arms,
  cards: [
    {
      name: "镇魂钟",
      quality: 4,
      model: "7101",
      art: [stillOf(LOOKS[7101]), "jade"],
      source: "首领掉落",
      special: ["钟声安魂，防御+60", { def: 60 }],
    },
    {
      name: "照妖镜",
      quality: 5,
      model: "7102",
      art: [stillOf(LOOKS[7102]), "blue"],
      source: "首领掉落",
      special: ["妖邪无所遁形，命中+150", { hit: 150 }],
    },
    {
      name: "乾坤鼎",
      quality: 6,
      model: "7103",
      art: [stillOf(LOOKS[7103]), "violet"],
      source: "首领掉落",
      special: ["鼎定乾坤，生命+5000", { hp: 5000 }],
    },
    {
      name: "玲珑塔",
      quality: 7,
      model: "7104",
      art: [stillOf(LOOKS[7104]), "gold"],
      source: "首领掉落",
      special: ["宝塔镇妖，首领减伤+8%", { boss_dmg_def: 80 }],
    },
    {
      name: "太虚战印",
      quality: 8,
      model: "7105",
      art: [stillOf(LOOKS[7105]), "red"],
      ...godwareCard,
    },
  ],
  talents: [
    {
      name: "通灵",
      art: ["third-eye", "violet"],
      desc: "器灵苏醒，洞察敌人的破绽。",
      attrs: { crit: 150, talisman_crit: 60, talisman_critdam: 60 },
    },
    {
      name: "破煞",
      art: ["shatter", "red"],
      desc: "宝光所至，邪煞尽破。",
      attrs: { atk: 180, talisman_atk: 300, talisman_dmgplus: 200, talisman_dmgup: 120 },
    },
    {
      name: "护主",
      art: ["energy-shield", "blue"],
      desc: "危急之时，法器自行护主。",
      attrs: { hp: 2000, def: 100, block_dam: 100, block_dmgdown: 60 },
    },
  ],
  fetters: [
    { name: "三宝伏魔", quality: 5, art: ["yin-yang", "jade"], members: [1, 2, 3] },
    { name: "镇压八荒", quality: 7, art: ["pagoda", "gold"], members: [2, 3, 4] },
  ],
});

/**
 * Every look yields two sheets under the same model: the showpiece, and the summoned effect in
 * violet, the tone of the skill's icon. A look added to the table gets both without further work
 * here.
 */
export default defineContent(content, {
  json: { output: { [TailsmanJump.grade]: "法器进阶", [TailsmanJump.cards]: "法器幻化" } },
  // A model is both a figure and the effect at the caster of the skill.
  animations: joinSheets(
    ...Object.entries(LOOKS).flatMap(([model, draw]) => [
      showpieceSheets(model, draw),
      effectSheets({ [model]: summoned(draw, "violet") }),
    ]),
  ),
});
