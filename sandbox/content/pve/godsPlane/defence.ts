/*
 * Builds a defence mode in which saints guard Athena against waves of monsters at six levels of
 * difficulty. A single loop over CAMPS fills the tables of camps, waves, prizes and attributes,
 * linked by ids worked out from the camp's tid. The finished camps then give the maps, and CAMPS
 * is read again for the pictures of each difficulty. Everything runs once on loading, from top to
 * bottom, and the export at the end gathers the tables after the last prize has been added.
 */
import { petSystem } from "@/advance/pet/petSystem";
import type { SkillShow } from "@/battle/records/skillTables";
import type { AttributeTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { TipButton } from "@/core/goods/goodsKinds";
import { SoundIds } from "@/core/sound/SoundIds";
import { UIConst } from "@/core/ui/UIConst";
import { FavourGift } from "@/pve/athena/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { DEFEND_MONSTER_SHOW_EFF, defenceArt } from "@/pve/defence/defenceArt";
import { DEFENCE_GIFT } from "@/pve/defence/defenceGifts";
import { DEFENCE_JUMP, type DefenceField, DefenceGoods } from "@/pve/defence/protocol";
import type { WaveTemp } from "@/pve/defence/rules";
import { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { FOR_MONEY, PackType } from "@/shop/packs/rules";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { alpha, shades, type Tone, WHITE } from "../../art/color";
import { animateSquare } from "../../art/effects/animate";
import { swirl } from "../../art/effects/swirl";
import { glow } from "../../art/filters";
import { metal, vertical } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { atResolution, picture, place } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering, raisedText } from "../../art/recipes/lettering";
import { circle, path, rect, star, times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { contentsKey } from "../../core/goods/boxContents";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";
import { prize } from "../../guide/daily/prizes";
import { definePacks } from "../../shop/definePacks";
import { card, food, join } from "../../shop/growthGoods";
import { offerBackdrop } from "../../shop/offerBackdrop";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { band } from "../../widgets/effects/ornaments";
import { type CreatureEntry, MONSTERS } from "../../world/creatures/roster";
import { mapContent } from "../../world/maps/mapContent";
import { DEFENCE_FIELD } from "./defenceField";
import { paintDefence } from "./defencePaint";
import { olympusMode } from "./olympusMode";
import { PLANE_CHAPTER } from "./plane";
import { ATHENA_MODEL, athenaSheets, saintSheets } from "./saints";
import { type Element, SIGNS } from "./signs";

/**
 * The camps take 32521 to 32526, and the number is tid and map id at once. The first also names
 * the ground that the other maps reuse.
 */
const FIRST_MAP = 32521;
/**
 * The last wave is a boss wave, so changing this also moves the final boss; the other boss stays
 * on wave 3.
 */
const WAVES = 5;
const GAP_MS = 750;
/** How much stronger each wave is than the one before. */
const GROWTH = 1.3;
/** The health of a monster of the first wave, as a share of the strength that the camp asks for, and that of a boss. */
const HEALTH = { monster: 0.34, boss: 2 };

const { dumpling, imp, wolf, stone, sentry, scorpion, phosphor, hellhound, blade, magma, yaksha, ghost } = MONSTERS;
const { coralCrab, lion, soldier, starlet, prism, voidSnake, comet, hopper } = MONSTERS;

/** From the easiest: what it asks of the saints, and who comes; the last of them leads. */
const CAMPS: readonly {
  name: string;
  tone: Tone;
  /**
   * Besides being the strength recommended to the player, this sets the health of the monsters, so
   * raising it makes the camp harder as well.
   */
  power: number;
  /**
   * Position decides the role: the first comes in every wave, the second in odd waves, the third
   * in even ones, and the fourth leads waves 3 and 5.
   */
  kinds: readonly [CreatureEntry, CreatureEntry, CreatureEntry, CreatureEntry];
}[] = [
  { name: "初晓", tone: "jade", power: 300, kinds: [dumpling, imp, wolf, stone] },
  { name: "烈阳", tone: "blue", power: 1000, kinds: [scorpion, imp, sentry, magma] },
  { name: "黄昏", tone: "violet", power: 3000, kinds: [phosphor, hellhound, blade, yaksha] },
  { name: "长夜", tone: "orange", power: 8000, kinds: [coralCrab, ghost, hopper, lion] },
  { name: "星陨", tone: "red", power: 18_000, kinds: [starlet, comet, soldier, prism] },
  { name: "神劫", tone: "gold", power: 40_000, kinds: [comet, blade, prism, voidSnake] },
];

const camps: CampTemp[] = [];
const waves: WaveTemp[] = [];
/**
 * Also receives the contents of the chest further down, so it must not be exported before that.
 */
const previewtemp: Record<string, string> = {};
const attrtemp: Record<number, AttributeTemp> = {};
for (const [index, { name, power, kinds }] of CAMPS.entries()) {
  // Rank counts from 1 and drives the prizes, the names of their keys and sp4.
  const [tid, rank] = [FIRST_MAP + index, index + 1];
  // Two rows per camp: this id for ordinary monsters and the next for bosses. Camp 32521 gets
  // 32521001 and 32521002.
  const attrid = tid * 1000 + 1;
  const [wavePrize, victoryPrize] = [`defence_wave_${rank}`, `defence_victory_${rank}`];
  // With a power of 300 a monster has 102 health and a boss 600. The rows describe the first wave
  // only; the growth of later waves travels separately in sp3.
  attrtemp[attrid] = { hp: Math.round(power * HEALTH.monster) };
  attrtemp[attrid + 1] = { hp: Math.round(power * HEALTH.boss) };
  // Materials grow with the square of the rank: a wave gives 6 Sand at rank 1 and 216 at rank 6.
  // Together with the victory prize, five waves at rank 1 bring 5 × 6 + 20 = 50 Sand.
  previewtemp[wavePrize] = prize(
    { tid: DefenceGoods.Sand, count: 6 * rank ** 2 },
    { tid: DefenceGoods.Dew, count: 5 * rank ** 2 },
  );
  // Lyres and currency grow only in step with the rank, unlike the materials: rank 6 gives 720
  // Sand but just 6 Lyres.
  previewtemp[victoryPrize] = prize(
    { tid: DefenceGoods.Sand, count: 20 * rank ** 2 },
    { tid: DefenceGoods.Dew, count: 16 * rank ** 2 },
    { tid: FavourGift.Lyre, count: rank },
    { tid: Currency.point, count: 20 * rank },
  );
  // The camp names its prizes by key and its monsters by attrid, so both must match the entries
  // written just above.
  camps.push({
    tid,
    mapid: tid,
    type: CampType.AthenaDefence,
    name: `天女守阵·${name}`,
    pre: wavePrize,
    attrid,
    sp1: WAVES,
    sp2: GAP_MS,
    sp3: GROWTH,
    sp4: rank,
    sp5: victoryPrize,
    sp7: power,
  });
  // Inside the loop, soldier means the second kind of this camp and hides the monster of the same
  // name taken from the roster.
  const [scout, soldier, brute, leader] = kinds;
  for (let floor = 1; floor <= WAVES; floor++) {
    const isBossWave = floor === 3 || floor === WAVES;
    // Wave 1 has 5 scouts and 4 soldiers; wave 4 has 5 scouts and 7 brutes; wave 5 has 5 scouts, 8
    // soldiers and the leader.
    const ranks = [
      { kind: scout, count: 5, spx: 0 },
      { kind: floor % 2 ? soldier : brute, count: 3 + floor, spx: 0 },
      ...(isBossWave ? [{ kind: leader, count: 1, spx: 1 }] : []),
    ];
    for (const [at, { kind, count, spx }] of ranks.entries()) {
      // Wave and place each take one decimal digit: the boss of wave 5 in the first camp is
      // 3252152. Ten waves or more would run into the ids of the next camp.
      const id = tid * 100 + floor * 10 + at;
      // spx marks the boss and is also the step from the monster's attribute row to the boss's, so
      // its values have to stay 0 and 1.
      waves.push({
        id,
        camp: tid,
        floor,
        spx,
        count,
        avate: kind.model,
        name: kind.name,
        icon: kind.icon,
        nodeType: 0,
        attrid: attrid + spx,
      });
    }
  }
}

const LINES = ["星光所至，邪祟退散", "此路不通", "为了天女", "再近一步试试"];

/**
 * One layout shared by the six maps. The saints stand on the points of DEFENCE_FIELD and are given
 * the same lines to say, while the monsters start at the rift, where the maps also place the
 * appearing effect.
 */
const field: DefenceField = {
  athena: { ...DEFENCE_FIELD.athena, model: ATHENA_MODEL, direct: AvatarConsts.B_B },
  npc: {
    point: Object.fromEntries(
      Object.entries(DEFENCE_FIELD.points).map(([sign, point]) => [sign, { ...point, pop: LINES }]),
    ),
  },
  monster: { birth: DEFENCE_FIELD.rift, paths: DEFENCE_FIELD.paths },
};

/**
 * Painted once and used twice, as the ground of the first map and inside the page's scenery.
 */
const ground = paintDefence();
/** Athena's temple at the head of the stair, as seen from the page. */
const scenery = picture(540, 820, () => [
  place(ground, 270, 470, 1.1),
  rect(0, 0, 540, 820, { fill: vertical(alpha(0x14123c, 0), [0.25, alpha(0x14123c, 0.25)], alpha(0x14123c, 0.8)) }),
]);
/**
 * Each map has its own id and name but the resId of the first, so the ground is supplied for index
 * 0 alone instead of being stored six times.
 */
const maps = mapContent(
  ...camps.map(({ mapid, name }, index) => ({
    name,
    data: {
      mapId: mapid,
      type: CampType.AthenaDefence,
      resId: FIRST_MAP,
      bgm: SoundIds.BGM_3,
      notdrop: true,
      w: DEFENCE_FIELD.side,
      h: DEFENCE_FIELD.side,
      cox: 0,
      coy: 0,
      role: { birth: [{ x: DEFENCE_FIELD.middle, y: 608 }], nodes: [] },
      elmeff: [{ name: DEFEND_MONSTER_SHOW_EFF, ...DEFENCE_FIELD.rift, below: true }],
      towerdefend: field,
    },
    ground: index === 0 ? ground : undefined,
  })),
);

/**
 * The skill data and the animation sheets both take the name from here; a name built by hand in
 * one of them could leave a shot without its picture.
 */
const shotEffect = (element: Element) => `saint_shot_${element}`;
/**
 * Typed by Element, so a new element does not compile until it has a hit effect. The list of
 * elements in the export has no such check and must be extended by hand.
 */
const SHOT_HITS: Record<Element, string> = {
  gold: "hit_spark",
  blue: "hit_frost",
  violet: "hit_shadow",
  red: "hit_flame",
};

/** A star with a tail, which flies to the right. */
const shot = (tone: Tone) =>
  animateSquare(76, 4, (time) => {
    // The sine returns to its start as time goes from 0 to 1, so the tail loops without a jump. At
    // a quarter of the way the outer tail is 4 down and the inner one 4 up, which makes them wave
    // against each other.
    const { light, base } = shades(tone);
    const flutter = 4 * Math.sin(2 * Math.PI * time);
    return glow(
      alpha(base, 0.9),
      6,
      path(`M-44 ${flutter}Q-10-13 14-10L14 10Q-10 13-44 ${flutter}Z`, { fill: base, opacity: 0.75 }),
      path(`M-26 ${-flutter}Q0-7 16-6L16 6Q0 7-26 ${-flutter}Z`, { fill: light }),
      star(20, 0, 17, 7, 4, { fill: WHITE }),
      circle(20, 0, 6, { fill: light }),
    );
  });

/**
 * Keyed by the sign's place in SIGNS counted from 1, so reordering the signs would swap their
 * shots. Signs of the same element share one effect.
 */
const shots = Object.fromEntries(
  SIGNS.map(({ element }, index): [number, SkillShow] => [
    index + 1,
    { action: "aI", atktype: "shoot", attack: shotEffect(element), bruise: SHOT_HITS[element], bruiseDelay: 260 },
  ]),
);

const goods = defineGoods([
  {
    tid: DefenceGoods.Ticket,
    name: "守阵令",
    qua: 5,
    art: goodsIcon("pagoda", "gold"),
    desc: "每日三枚，凭此入阵守护天女。",
    outsrc: "每日发放",
    fucjumpid: DEFENCE_JUMP,
  },
  {
    tid: DefenceGoods.Chest,
    name: "星宫宝匣",
    qua: 6,
    art: goodsIcon("open-chest", "violet"),
    desc: "妖魔首领遗落的宝匣，打开可得星宫材料。",
    jumpid: `${DEFENCE_JUMP}`,
    p8: TipButton.Use,
    p9: contentsKey(DefenceGoods.Chest, "fixed"),
  },
]);
// The key must be built with the same arguments as the chest's p9, since that is how the chest
// finds its contents.
previewtemp[contentsKey(DefenceGoods.Chest, "fixed")] = prize(
  { tid: DefenceGoods.Sand, count: 15 },
  { tid: DefenceGoods.Dew, count: 15 },
  { tid: FavourGift.Olive, count: 2 },
);

const gifts = definePacks([
  {
    tid: PackType.Target * 1000 + DEFENCE_GIFT * 10 + 1,
    mastype: PackType.Target,
    sontype: DEFENCE_GIFT,
    name: "守阵灵宠",
    desc: "灵宠与星宫材料，助天女守阵",
    buytype: FOR_MONEY,
    price: 30,
    p3: 500,
    goods: join(
      card(petSystem, 3),
      food(petSystem, 60),
      prize({ tid: DefenceGoods.Sand, count: 200 }, { tid: DefenceGoods.Dew, count: 200 }),
    ),
  },
]);

/**
 * Opens at the same chapter that the rest of this content takes from PLANE_CHAPTER, rather than a
 * number of its own.
 */
const functions = defineFunctions([{ id: PlaneSwitch.AthenaDefend, name: "守阵", opens: atChapter(PLANE_CHAPTER) }]);

/**
 * Centres the row on x = 75, half the width of the pictures that use it, with 16 between stars.
 * Two stars stand at 67 and 83, three at 59, 75 and 91, and six still fit, from 35 to 115.
 */
const starsAbove = (stars: number, y: number) =>
  times(stars, (index) => star(75 + (index - (stars - 1) / 2) * 16, y, 7, 3, 5, { fill: 0xffe27a }));

/**
 * The number of stars is the rank of the camp, passed in because a CAMPS entry does not know its
 * own place.
 */
const plate = ({ name, tone }: (typeof CAMPS)[number], stars: number) =>
  picture(150, 92, () => [
    rect(2, 2, 146, 88, {
      rx: 12,
      fill: vertical(shades(tone).base, shades(tone).dark),
      stroke: metal("gold"),
      strokeWidth: 3,
    }),
    emblem("winged-shield", 75, 36, 54, tone),
    raisedText(name, 75, 66, "gold", { size: 22, font: "heavySerif", spacing: 4 }),
    starsAbove(stars, 13),
  ]);

/** A name over the emblem of the defence. */
const chosen = ({ name, tone }: (typeof CAMPS)[number], stars: number) =>
  picture(150, 100, () => [
    emblem("winged-shield", 75, 50, 92, tone),
    starsAbove(stars, 10),
    raisedText(name, 75, 62, "gold", { size: 42, font: "heavySerif", spacing: 4 }),
  ]);

/**
 * Pictures of a difficulty are numbered from 1, like the rank in the camp rows, both as files and
 * as ad_hard frames. The shot sheets use the element's name as the tone too, which works because
 * the four elements are also names of tones.
 */
export default defineContent(maps, functions, goods, gifts, {
  tables: {
    camptemp: rowsBy("tid", camps),
    defencewavetemp: rowsBy("id", waves),
    attrtemp,
    previewtemp,
  },
  staticData: { SAINT_SHOTS: shots, ATHENA_GREETING: "与我守住这片天空！" },
  files: {
    ...olympusMode(OlympusMode.Defence, "守阵", ["pagoda", "red"]),
    ...Object.fromEntries(CAMPS.map((camp, index) => [defenceArt.difficulty(index + 1), plate(camp, index + 1)])),
  },
  images: {
    [sceneryName("athena_defend").replace(/_jpg$/, ".jpg")]: atResolution(scenery, 1),
    "offer_defence.jpg": offerBackdrop("violet", "winged-shield"),
  },
  sheets: {
    battlestart: { frames: { bs_r_bg_1: band(440, 84, 0x4a2478) } },
    athenadefend: {
      group: UIConst.ATHENA_DEFEND,
      frames: {
        ad_power: lettering("圣徒星力", { size: 22, tone: "silver" }),
        ad_recommend: lettering("推荐星力", { size: 22, tone: "silver" }),
        ...Object.fromEntries(CAMPS.map((camp, index) => [`ad_hard_${index + 1}`, chosen(camp, index + 1)])),
      },
    },
  },
  animations: {
    ...saintSheets(),
    ...athenaSheets(),
    ...effectSheets({
      [DEFEND_MONSTER_SHOW_EFF]: { ftime: 70, layers: [swirl("violet", { size: 150 })] },
      ...Object.fromEntries(
        (["gold", "blue", "violet", "red"] as const).map((element) => [
          shotEffect(element),
          { ftime: 50, shootSpeed: 11, layers: [shot(element)] },
        ]),
      ),
    }),
  },
  json: {
    output: { [DEFENCE_JUMP]: "天女守阵" },
    desc: {
      ATHENA_DEFEND: [
        "星宫的圣徒会自行迎击来犯的妖魔。",
        "每击退一波即得星宫材料，守到最后另有天女的谢礼。",
        "天女生命耗尽或时间用完，守阵即告失败，已得的材料仍归你所有。",
        "提升星宫可增强圣徒的星力。",
      ].join("\n"),
    },
  },
  texts: {
    athena_68: "圣徒星力不足，去星宫提升他们吧",
    public275: "前往提升",
    athenadf_title: "守阵",
    athenadf_9: "先唤醒一座星宫，方有圣徒守阵",
    athenadf_16: "需星力{}",
    athenadf_21: "星宫",
    athenadf_gift: "守阵礼",
    athenadf_pet: "灵宠",
    athenadf_asleep: "沉睡",
    athenadf_wave: "第{}/{}波",
    athenadf_strong: "可以一战",
    athenadf_too_weak: "<font color=#ff2d2d>星力不足</font>，胜负难料",
    athenadf_best: "最高守住{}/{}波",
    athenadf_6: "每波所得，宝匣仅首领波掉落",
    athenadf_victory: "守阵谢礼",
    athenadf_held_off: "守住<font color=#41ff28>{}</font>波",
    athenadf_spoils: "本次收获",
  },
});
