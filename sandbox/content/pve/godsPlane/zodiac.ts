/*
 * Turns the list of zodiac signs into upgrade rows, active skills, pictures and a night sky with
 * the wheel of the signs. Every id, row and picture of a sign is numbered by its position in
 * `SIGNS` from one, and `saintSkill` is the one place where that number becomes a skill family. A
 * sign is either for a single target or for an area, and this choice decides its upgrade item, its
 * number of targets and its wording. The default export joins all this with the two upgrade items
 * and the switch.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { DEFENCE_JUMP } from "@/pve/defence/protocol";
import { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { ATHENA, PlaneSwitch, PlaneTrack } from "@/pve/godsPlane/protocol";
import { LABYRINTH_JUMP } from "@/pve/labyrinth/protocol";
import { SaintPassive, ZODIAC_JUMP, ZodiacGoods } from "@/pve/zodiac/protocol";
import { zodiacArt } from "@/pve/zodiac/zodiacArt";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { RowBook } from "../../advance/shared/RowBook";
import { alpha } from "../../art/color";
import { halo, vertical } from "../../art/gradients";
import { icon } from "../../art/icon";
import { glints } from "../../art/ornaments";
import { atResolution, picture, place } from "../../art/picture";
import { textBadge } from "../../art/recipes/badge";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { medallion } from "../../art/recipes/medallion";
import { skillIcon } from "../../art/recipes/skillIcon";
import { circle, path, polar, rect, times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";
import { band } from "../../widgets/effects/ornaments";
import { olympusMode } from "./olympusMode";
import { PLANE_CHAPTER } from "./plane";
import { SIGNS, saintModel } from "./signs";

/**
 * The ceiling of the row only. As the texts say, Athena's favour can hold a sign below it for a
 * time.
 */
const TOP_GRADE = 100;
/**
 * Written after the item id in `cost`, so a sign for single targets costs "item,4" with the id of
 * its own item.
 */
const COST_BASE = 4;
/**
 * Both upgrade items name the same two places to win them, joined by a comma.
 */
const SOURCES = [DEFENCE_JUMP, LABYRINTH_JUMP].join();
/**
 * Signs are added to this from one, so the first saint's skill family ends in 101 and the second's
 * in 102.
 */
const SAINT_SKILLS = SkillType.Athena * 1000 + 100;
/** Of each kind of passive skill: its name, what it says, its icon and its worth in per mille. */
const PASSIVES: Readonly<Record<number, [name: string, desc: string, icon: string, worth: number]>> = {
  [SaintPassive.BossDamage]: ["屠魔", "对首领造成的伤害提高{}%", "daemon-skull", 500],
  [SaintPassive.Critical]: ["星眼", "有{}%几率造成双倍伤害", "eye-target", 250],
  [SaintPassive.Haste]: ["疾光", "攻击速度提高{}%", "fast-arrow", 300],
};

/** By the effect that a skill shares with others. */
const SKILL_ICONS: Readonly<Record<string, string>> = {
  gale: "tornado",
  golden: "sunrise",
  meteor: "falling-star",
  venom: "poison-cloud",
  thunder: "lightning-storm",
  swords: "sword-array",
  flame: "fire-ray",
  frost: "ice-spear",
};

/**
 * Takes the sign counted from one, not its index in `SIGNS`. The rows and the skill table both go
 * through here, so their ids meet.
 */
export const saintSkill = (sign: number): number => SAINT_SKILLS + sign;

const book = new RowBook();
// `index + 1` is the sign's number throughout. A new order in `SIGNS` would therefore give
// existing numbers to other signs.
for (const [index, { name, area, power, favour, passive }] of SIGNS.entries()) {
  // A passive missing from `PASSIVES` gives empty texts and a worth of 0 instead of an error. The
  // icon is skipped here and read again for the pictures.
  const [passiveName, desc, , worth] = PASSIVES[passive] ?? ["", "", "", 0];
  // A sign with the critical passive gets "250" after the passive's id in `p5`, and its name and
  // text in `p6`, parted by "|". The skill is named at level 0, while the skill table holds it at
  // level 1.
  book.addRow({
    masType: PlaneTrack.Zodiac,
    sonType: index + 1,
    name,
    sort: index + 1,
    maxgrade: TOP_GRADE,
    cost: `${area ? ZodiacGoods.Area : ZodiacGoods.Single},${COST_BASE}`,
    skillid: skillIdOf(saintSkill(index + 1), 0),
    modulstr: saintModel(index + 1),
    p1: favour,
    p2: ATHENA,
    p5: `${passive},${worth}`,
    p6: `${passiveName}|${desc}`,
    p7: area ? 2 : 1,
    p8: power,
  });
}

/**
 * `damagep1` and `p1` carry the same figure, ten times the sign's share, so a share of 150 becomes
 * 1500. An area skill strikes up to six targets, the others one. The {} in the text stays open for
 * the number to be filled in when it is shown.
 */
const skills = SIGNS.map(({ skill: [name, , cd, share], area }, index) => ({
  id: skillIdOf(saintSkill(index + 1), 1),
  name,
  mtype: SkillType.Athena,
  cd,
  atkcount: area ? 6 : 1,
  damagep1: share * 10,
  p1: share * 10,
  desc: `${area ? "对目标及其周围的敌人" : "对目标"}造成<font color=#41ff28>{}%</font>伤害`,
}));

/**
 * One item for each kind of sign. The loop over the signs picks between these two ids by `area`,
 * so the descriptions here must keep to the same split.
 */
const goods = defineGoods([
  {
    tid: ZodiacGoods.Single,
    name: "星辰砂",
    qua: 5,
    art: goodsIcon("star-formation", "gold"),
    desc: "星宫陨落的砂砾，可提升单体攻击的星宫。",
    surplus: 4,
    jumpid: SOURCES,
    fucjumpid: ZODIAC_JUMP,
  },
  {
    tid: ZodiacGoods.Area,
    name: "月华露",
    qua: 5,
    art: goodsIcon("droplets", "violet"),
    desc: "月光凝成的清露，可提升群体攻击的星宫。",
    surplus: 4,
    jumpid: SOURCES,
    fucjumpid: ZODIAC_JUMP,
  },
]);

/**
 * Opens with the plane's own chapter, one chapter before the god camps.
 */
const functions = defineFunctions([{ id: PlaneSwitch.Zodiac, name: "星宫", opens: atChapter(PLANE_CHAPTER) }]);

/**
 * The size of the sky picture, from which the centre of the wheel and the background are measured.
 */
const [WIDTH, HEIGHT] = [540, 820];

/** The night sky with the wheel of the signs. */
const sky = picture(WIDTH, HEIGHT, () => {
  // The wheel stands in the middle but above half height, at 270 and 344.4.
  const [x, y] = [WIDTH / 2, HEIGHT * 0.42];
  // Draws only an outline, so the glow and the stars beneath stay visible through the rings.
  const ring = (radius: number) =>
    circle(x, y, radius, { fill: "none", stroke: alpha(0xffe2a0, 0.22), strokeWidth: 2 });
  // Painted from back to front: the background, the glow and the glints first, then the rings, the
  // signs and the small dots.
  return [
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(0x0a0c26, [0.55, 0x1c1a4c], 0x3a2458) }),
    circle(x, y, 330, { fill: halo(0x5a5ad0, 0.5) }),
    glints(WIDTH, HEIGHT, 110, 0xdfe6ff, "zodiac"),
    [250, 190, 90].map(ring),
    SIGNS.map(({ icon: sign }, index) => {
      // Thirty degrees apart, so twelve signs close the circle. At radius 220 a sign lies midway
      // between the rings of 190 and 250.
      const [left, top] = polar(x, y, 220, index * 30);
      // The line is turned by half a step, 15 degrees, so it runs between two signs and not
      // through one. A point put into the string becomes "x,y", the form a path takes.
      return [
        icon(sign, left, top, 44, alpha(0xffe2a0, 0.35)),
        path(`M${polar(x, y, 90, index * 30 + 15)}L${polar(x, y, 250, index * 30 + 15)}`, {
          stroke: alpha(0xffe2a0, 0.16),
          strokeWidth: 1.5,
        }),
      ];
    }),
    times(12, (index) => circle(...polar(x, y, 90, index * 30), 3, { fill: alpha(0xffe2a0, 0.5) })),
  ];
});

/**
 * Each sign yields three pictures. An effect or passive without an icon of its own falls back to
 * the icon of the sign, so no picture is left out. The key of the sky swaps the ending "_jpg" of
 * the scenery name for ".jpg", as images are keyed by file name here.
 */
export default defineContent(functions, book.content, goods, {
  tables: {
    skilltemp: rowsBy("id", skills),
  },
  config: { VETERAN_ZODIAC_GOODS: `${ZodiacGoods.Single},400|${ZodiacGoods.Area},400` },
  files: {
    ...olympusMode(OlympusMode.Zodiac, "星宫", ["astrolabe", "violet"]),
    ...Object.fromEntries(
      SIGNS.flatMap(({ icon: sign, tone, skill: [, effect], passive }, index) => [
        [zodiacArt.sign(index + 1), medallion(sign, "", { size: 84, tone })],
        [zodiacArt.active(index + 1), skillIcon(SKILL_ICONS[effect] ?? sign, tone)],
        [zodiacArt.passive(index + 1), skillIcon(PASSIVES[passive]?.[2] ?? sign, "silver")],
      ]),
    ),
  },
  sheets: {
    zodiac: {
      group: "ZodiacFrame",
      frames: {
        zodiac_img_sigle: textBadge("单", "red", { size: 30, shape: "seal" }),
        zodiac_img_aoe: textBadge("群", "blue", { size: 30, shape: "seal" }),
        zodiac_img_fight_2: picture(240, 66, () => [
          place(band(180, 42, "violet", 0.4), 90, 33),
          place(lettering("星力", { size: 27 }), 40, 33),
        ]),
      },
    },
  },
  images: { [sceneryName("zodiac").replace(/_jpg$/, ".jpg")]: atResolution(sky, 1) },
  json: { output: { [ZODIAC_JUMP]: "星宫" } },
  texts: {
    zodiac_title: "黄道星宫",
    zodiac_name: "{} · {}级",
    zodiac_power: "星力{}",
    zodiac_wakes: "轻触星宫，唤醒圣徒",
    zodiac_hint: "唤醒的圣徒将为天女守阵，星力越高，守得越稳",
    zodiac_needs_athena: "先赢得天女的青睐，星宫方会回应",
    athena_55: "已达上限，提升天女好感可继续升级",
    athenadf_14: "星力",
    athenadf_15: "伤害比例",
  },
});
