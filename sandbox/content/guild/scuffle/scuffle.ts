/*
 * Defines everything the guild scuffle shows and pays out: its map, bosses, opening, prizes,
 * pictures and wording. The arena rules supply the bosses and birth places, the painted ground
 * becomes the map, and the creature entries give the bosses their names and looks. Those parts are
 * built as constants first, since the export reads them several times. Boss data, creature entries
 * and skills are matched by index, so their orders have to agree.
 */
import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import { ARENA, ARENA_BOSSES, BIRTHS, SCUFFLE_MAP } from "@/guild/scuffle/arena";
import { SCUFFLE_JUMP, SCUFFLE_SCENE, SCUFFLE_SWITCH } from "@/guild/scuffle/protocol";
import {
  OPENS_AT,
  resultRewards,
  SCUFFLE_DAYS,
  SCUFFLE_RANKS,
  SHOWN_REWARDS,
  STAGE_PREVIEW,
} from "@/guild/scuffle/rules";
import { WAR_SKILLS } from "@/pvp/battleground/rules";
import { pageScenery } from "../../art/recipes/pageScenery";
import { BossSkill } from "../../battle/sampleSkills";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { onWeekdays } from "../../guide/daily/modeTimes";
import { evolutionStones, gold, points, prize, spirits, whetstones } from "../../guide/daily/prizes";
import { PALACE_CHAPTER } from "../../pvp/skyPalace/chapters";
import { TALISMAN } from "../../pvp/skyPalace/war/talisman";
import { mailTexts } from "../../social/mail/mailTexts";
import { defineHowTo } from "../../widgets/defineHowTo";
import { creatureMapSheets, creaturePortrait } from "../../world/creatures/recipes";
import { joinSheets } from "../../world/figureSheets";
import { mapContent } from "../../world/maps/mapContent";
import { ARENA_CREATURES } from "./creatures";
import { paintArena } from "./paintArena";

/**
 * Shared by the function's opening and the `chapter` of every boss row, so moving it moves both.
 */
const OPENS_IN = PALACE_CHAPTER + 6;
/**
 * Written to the config as a comma-joined list, while its length also sets how many stage previews
 * there are. A new threshold therefore brings its own preview, numbered from 1.
 */
const STAGES = [100, 300, 600, 1000, 1600];
/**
 * How many places get a result prize. Eight is as far as the formula below goes: place 0 earns 200
 * points, 400 coins, 60 honour and 8 talismans, place 7 earns 60, 120, 25 and 1, and place 8 would
 * come to 0 talismans.
 */
const PLACES = 8;

/**
 * These helpers return objects with `tid` and `count` for `prize`, unlike the mascot's helpers,
 * which return text. The two kinds can't be exchanged.
 */
const coins = (count: number): GoodsAmount => ({ tid: GUILD_COIN, count });
const honour = (count: number): GoodsAmount => ({ tid: GUILD_HONOUR, count });
const talismans = (count: number): GoodsAmount => ({ tid: TALISMAN, count });

/** What a scuffle brings each fighter of a guild, by its place from 0. */
const resultPrize = (place: number): string =>
  prize(points(200 - 20 * place), coins(400 - 40 * place), honour(60 - 5 * place), talismans(8 - place));

/**
 * The birth places are spread into a new array, so the map data has a list of its own instead of
 * sharing the one in the arena rules.
 */
const maps = mapContent({
  name: "万盟战台",
  ground: paintArena(),
  data: {
    mapId: SCUFFLE_MAP,
    type: SCUFFLE_SCENE,
    w: ARENA.width,
    h: ARENA.height,
    bgm: SoundIds.BGM_3,
    exit: true,
    role: { birth: [...BIRTHS], nodes: [] },
  },
});
/**
 * One skill for each boss by position; a boss beyond the fifth falls back to `BossSkill.quake`.
 */
const SKILLS = [BossSkill.quake, BossSkill.venom, BossSkill.breath, BossSkill.crescent, BossSkill.frost];
/**
 * The name and model come from the creature entry at the same index, so the boss row and the
 * animation share one model name. Without an entry both become empty strings, and the row is still
 * written.
 */
const bosses = ARENA_BOSSES.map(({ id, head }, index) => {
  const { name = "", model = "" } = ARENA_CREATURES[index] ?? {};
  return { id, name, model, head, chapter: OPENS_IN, skill: SKILLS[index] ?? BossSkill.quake };
});
const functions = defineFunctions([{ id: SCUFFLE_SWITCH, name: "仙盟混战", opens: atChapter(OPENS_IN) }]);
const guide = defineHowTo("guild_scuffle", "万盟争锋，唯强者立", "red", [
  ["crossed-swords", "击败敌人", "各盟混战，击败他盟道友可得积分与战意"],
  ["taotie", "讨伐神兽", "每击倒一尊，全盟对首领的每一击都更有力"],
  ["present", "论盟行赏", "积分总和定下仙盟名次，人人有份"],
]);

/**
 * Preview keys count from 1 but prizes from 0, hence `resultRewards(place + 1)` beside
 * `resultPrize(place)`. Stage index 0 gives 2 talismans, 100,000 gold and 20 whetstones, and index
 * 4 gives 6, 500,000 and 100. The ranking prizes fall with each step: spirits run 5, 4, 3, 2, 1,
 * so a sixth step would reach 0. The creature entries feed both the map animations, by model, and
 * the portrait files, by icon. The `fs_boss_` texts take their names from `bosses`, which keeps
 * each name in one place.
 */
export default defineContent(maps, functions, guide, {
  tables: {
    bosstemp: rowsBy("id", bosses),
    modeltimetemp: onWeekdays(SCUFFLE_JUMP, OPENS_AT, SCUFFLE_DAYS),
    previewtemp: {
      [SHOWN_REWARDS]: resultPrize(0),
      ...Object.fromEntries([
        ...STAGES.map((_, index) => [
          `${STAGE_PREVIEW}_${index + 1}`,
          prize(talismans(2 + index), gold(100_000 * (index + 1)), whetstones(20 * (index + 1))),
        ]),
        ...Array.from({ length: PLACES }, (_, place) => [resultRewards(place + 1), resultPrize(place)]),
        ...SCUFFLE_RANKS.ends.map((_, index) => [
          `${SCUFFLE_RANKS.preview}_${index + 1}`,
          prize(coins(500 - 80 * index), honour(80 - 14 * index), evolutionStones(40 - 7 * index), spirits(5 - index)),
        ]),
      ]),
    },
  },
  config: {
    FAMILY_SCUFFLE_SCORE: STAGES.join(),
    FAMILY_SCUFFLE_SKILLS: WAR_SKILLS.join(),
  },
  animations: joinSheets(
    ...ARENA_CREATURES.map(({ model, creature, scale, motions }) => creatureMapSheets(model, creature, scale, motions)),
  ),
  files: Object.fromEntries(
    ARENA_CREATURES.map(({ icon, creature }) => [IconManager.getBossHeadIconById(icon), creaturePortrait(creature)]),
  ),
  images: pageScenery({ guild_scuffle: ["inferno", 0.5, "terrace"] }),
  json: {
    output: { [SCUFFLE_JUMP]: "仙盟混战" },
    desc: {
      FAMILY_SCUFFLE: [
        "每周一、五20:00开战，历时三十分钟，仙盟成员均可参加。",
        "击败他盟道友、讨伐神兽均可获得积分；连胜可积攒战意，倒下后散去。",
        "率先击中神兽者为其归属者，击败归属者可夺其归属。神兽倒下时，战果归于归属者的仙盟。",
        "神兽只论击数，任何技能的一击都只破其1点生命，战场技能宜留待道友。",
        "每击倒一尊神兽，本盟对神兽的每一击多破其1点生命。所有神兽倒下，混战即告结束。",
        "积分达标可领取奖励，未领取的奖励会在战后以邮件送达。",
        "各盟按总积分排名，次日结算榜单奖励。一场混战只能为一个仙盟出战。",
        "战场技能以凌霄战符施放，施放时才会消耗战符。",
      ].join("\n"),
    },
  },
  texts: {
    ...mailTexts({
      scuffle: ["仙盟混战", "仙盟混战已经结束，本盟位列第{}名，这是你应得的奖励。"],
      scuffle_stages: ["混战积分奖励", "仙盟混战已经结束，尚未领取的积分奖励随信送达。"],
    }),
    ...Object.fromEntries(
      ARENA_BOSSES.map(({ nodeType }, index) => [`fs_boss_${nodeType}`, bosses[index]?.name ?? ""]),
    ),
    fs_tab: "仙盟混战",
    fs_3: "你尚未倒下，无需复活",
    fs_4: "已击倒",
    fs_8: "全力讨伐{}！",
    fs_12: "前去讨伐{}",
    fs_13: "{}已经倒下",
    fs_14: "仙盟混战已经开始，诸位道友速来助战！",
    fs_closed: "混战尚未开始",
    fs_other_guild: "你已为别的仙盟出战，请等候下一场混战",
    fs_no_guild: "加入仙盟后即可参战",
    fs_counts: "累计参战{}场　击败{}人",
    fs_record: "战况",
    fs_record_how: "击倒神兽的仙盟，讨伐其余首领时更有力",
    fs_stands: "尚未被击倒",
    fs_guild_place: "本盟第{}名　{}",
    fs_buffs: "破阵 +{}　战意 {}",
    fs_buff: "增益{}",
    fs_buff_title: "增益",
    fs_buff_guild: "已击倒{}尊神兽，对首领的每一击更有力",
    fs_buff_fighter: "连胜{}人，对他盟道友的伤害随之提升，倒下后散去",
    fs_holds: "占阵",
    fs_guilds: "仙盟战绩",
    fs_fighters: "道友战绩",
    fs_rank: "本盟位列第{}名",
    fs_result: "本盟积分{}　我的积分{}",
    fs_ranks: "混战盟榜",
    fs_rank_limit: "本盟道友参加混战即可上榜",
  },
});
