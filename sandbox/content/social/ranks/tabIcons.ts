/*
 * Makes the tab icon files for every value of RankType. For each type artOf picks a subject and a
 * tone: the guild banner if the type is in GUILD_LISTS, else its entry in ART, else the usual
 * roll. The pair is spread into tabIcons, and the entries from all types are gathered into one
 * files table. A new rank type therefore gets an icon with no change here, though only the usual
 * one until it is listed.
 */
import { RankType } from "@/social/ranks/RankType";
import { rankTabIcon } from "@/social/ranks/rankArt";
import type { Tone } from "../../art/color";
import { tabIcons } from "../../art/recipes/tabIcons";
import { defineContent } from "../../build/defineContent";

/**
 * The order matters, since the pair is spread as the last two arguments of tabIcons.
 */
type TabArt = readonly [subject: string, tone: Tone];

/** Guilds compete under a banner, whatever it is about. */
const GUILDS: TabArt = ["flying-flag", "jade"];
/**
 * The fallback for types named in neither table. rank_grade is one of them and so shows the golden
 * roll.
 */
const USUAL: TabArt = ["honour-roll", "gold"];
/**
 * Shared by the three team-buying lists, so that a change here keeps them alike.
 */
const TEAM_BUY: TabArt = ["shop", "orange"];
/**
 * Shared by four lists: the two of THEMEWEEK and the two that begin with TW.
 */
const THEME: TabArt = ["opera-mask", "red"];
/**
 * Shared by three LINGXIAO lists and COMB_LX_CAP_RANK.
 */
const SEAT: TabArt = ["imperial-crown", "gold"];

/**
 * Being listed here outranks ART, so an entry there for one of these types would have no effect.
 * The name does not decide it: family_boss_rank and FAMILYTRAIL_RANK are absent here and have
 * pictures of their own in ART, while familyboss_corss_rank and FAMILYTRAIL_C_RANK get the banner.
 * A new guild list has to be added by hand, or it falls through to the usual icon.
 */
const GUILD_LISTS: readonly RankType[] = [
  RankType.familyboss_corss_rank,
  RankType.FAMILYTRAIL_C_RANK,
  RankType.familyhunter_c_rank,
  RankType.family_monster_rank_2,
  RankType.FAMILY_KILL_DEVIL,
  RankType.FAMILY_DUEL,
  RankType.FAMILY_MASCOT_RANK,
  RankType.TRIAL_TOWER_CORSS_RANK,
  RankType.MGOD_FAMILY,
  RankType.SWORD_POOL_RANK_2,
  RankType.LXW_FAMILY_RANK,
  RankType.FAMILY_SCUFFLE,
  RankType.GUILD_WAR,
  RankType.CROSS_BOSS_RANK_FAMILY,
  RankType.HARMONY_BOSS_RANK_FAMILY,
  RankType.MINE_FAMILY,
  RankType.YAOCHI_2,
  RankType.SOUTH_RELIC_FM_RANK,
  RankType.SECRET_AREA_FM_RANK,
  RankType.COMB_FUNNY_FAM_RANK,
  RankType.DRAGONWISH_RANK_FAMILY,
  RankType.PICK_STAR_F_RANK,
  RankType.DRAW_THEME_FM_RANK,
];

/**
 * Partial lets types be left out, and artOf fills the gap. Related lists often share a subject and
 * are told apart by tone alone: the five DANBATTTLE ranks are one helmet in bronze, silver, gold,
 * violet and red, and the three TIMETRAVEL ranks one hourglass in blue, violet and orange. Giving
 * two of them the same tone would make their tabs look alike. Elsewhere the whole pair repeats, as
 * for ride, COLLECTION_TYPE_4 and GAME_OPEN_RIDE, so the picture alone does not identify a list.
 */
const ART: Readonly<Partial<Record<RankType, TabArt>>> = {
  [RankType.rank_cap]: ["broadsword", "red"],
  [RankType.cross_rank_cap]: ["swords-emblem", "red"],
  [RankType.rank_turnup]: ["cycle", "violet"],
  [RankType.world_road]: ["mountain-road", "green"],

  [RankType.family_boss_rank]: ["taotie", "red"],
  [RankType.FAMILYTRAIL_RANK]: ["bronze-bell", "blue"],
  [RankType.familyhunter_rank]: ["lightning-bow", "green"],
  [RankType.family_monster_rank_1]: ["paw-print", "orange"],
  [RankType.FAMILY_MASCOT_PERSON_RANK]: ["lion", "orange"],
  [RankType.TRIAL_TOWER_RANK]: ["pagoda", "violet"],
  [RankType.MGOD_SELF]: ["sky-giant", "red"],
  [RankType.SWORD_POOL_RANK_1]: ["sword-altar", "blue"],
  [RankType.LXW_SELF_RANK]: ["sword-clash", "red"],

  [RankType.BATTLE_TEAM_RANK]: ["three-friends", "blue"],
  [RankType.BATTLE_TEAM_PVP]: ["sword-clash", "red"],
  [RankType.BATTLE_TEAM_TRIAL]: ["gong", "violet"],
  [RankType.BATTLE_TEAM_EXPED]: ["treasure-map", "bronze"],

  [RankType.crossboss]: ["crowned-skull", "red"],
  [RankType.CROSS_BOSS_RANK_SELF]: ["demon-face", "violet"],
  [RankType.HARMONY_BOSS_RANK_SELF]: ["eclipse", "violet"],
  [RankType.MINE_SELF]: ["crystal-growth", "cyan"],
  [RankType.YAOCHI_1]: ["lotus-flower", "pink"],
  [RankType.YUNYOU_RANK]: ["fluffy-cloud", "cyan"],
  [RankType.SOUTH_RELIC]: ["broken-tablet", "bronze"],
  [RankType.SECRET_ARNA]: ["cave-entrance", "violet"],
  [RankType.TIMETRAVEL_RANK]: ["hourglass", "blue"],
  [RankType.TIMETRAVEL_RANK_2]: ["hourglass", "violet"],
  [RankType.TIMETRAVEL_RANK_3]: ["hourglass", "orange"],
  [RankType.DIVINEXP_RANK]: ["trident", "gold"],
  [RankType.ATHENA_RANK]: ["lotus-lamp", "pink"],
  [RankType.CLIMBSTAIRS_RANK]: ["stairs", "green"],
  [RankType.JUMP_RANK]: ["sprint", "cyan"],
  [RankType.MAZE_RANK]: ["compass", "bronze"],

  [RankType.arena_week]: ["crossed-swords", "red"],
  [RankType.cross_arena_rank]: ["swords-emblem", "violet"],
  [RankType.cross_arena_final_rank]: ["laurel-crown", "gold"],
  [RankType.DANBATTTLE_RANK_1]: ["general-helmet", "bronze"],
  [RankType.DANBATTTLE_RANK_2]: ["general-helmet", "silver"],
  [RankType.DANBATTTLE_RANK_3]: ["general-helmet", "gold"],
  [RankType.DANBATTTLE_RANK_4]: ["general-helmet", "violet"],
  [RankType.DANBATTTLE_RANK_5]: ["general-helmet", "red"],
  [RankType.LINGXIAO_RANK_2]: SEAT,
  [RankType.LINGXIAO_RANK_3]: SEAT,
  [RankType.LINGXIAO_RANK_6]: SEAT,
  [RankType.COMB_LX_CAP_RANK]: SEAT,
  [RankType.FENGSHEN_RANK]: ["general-armor", "gold"],

  [RankType.CP_TRIAL_RANK]: ["linked-rings", "pink"],
  [RankType.CP_PVP_RANK]: ["twin-lotus", "pink"],

  [RankType.COLLECTION_TYPE_1]: ["spectre", "violet"],
  [RankType.COLLECTION_TYPE_2]: ["hanfu", "pink"],
  [RankType.COLLECTION_TYPE_3]: ["relic-blade", "red"],
  [RankType.COLLECTION_TYPE_4]: ["horse-head", "orange"],
  [RankType.NINEFAIRYSWORD_RANK]: ["sword-array", "cyan"],
  [RankType.LSKGM_RANK]: ["lot-sticks", "red"],
  [RankType.blade]: ["winged-sword", "cyan"],
  [RankType.ride]: ["horse-head", "orange"],
  [RankType.tailsman]: ["jade-pendant", "violet"],

  [RankType.FLOWER_SP_RANK]: ["peach-branch", "pink"],
  [RankType.FLOWER_LT_RANK]: ["vine-flower", "pink"],
  [RankType.CHAOS_CAMP_RANK]: ["vortex", "violet"],
  [RankType.COMB_FUNNY_PER_RANK]: ["yin-yang", "silver"],
  [RankType.DRAGONWISH_RANK_SELF]: ["dragon-orb", "red"],
  [RankType.PICK_STAR_RANK]: ["falling-star", "blue"],
  [RankType.TEAMBUY_RANK]: TEAM_BUY,
  [RankType.WEALTH_TEAMBUY_RANK]: TEAM_BUY,
  [RankType.COMB_TEAMBUY_RANK]: TEAM_BUY,
  [RankType.THEMEWEEK_RANK]: THEME,
  [RankType.THEMEWEEK_GLOBAL_RANK]: THEME,
  [RankType.TW_LANDGOD_RANK]: THEME,
  [RankType.TW_REDAMEN_RANK]: THEME,
  [RankType.SOARING_RANK]: ["wings", "cyan"],
  [RankType.SOARING_CROSS_RANK]: ["wings", "violet"],
  [RankType.WEALTH_GIFT_RANK]: ["wealth-god", "red"],
  [RankType.WEALTH_CROSS_RANK]: ["gold-stack", "gold"],

  [RankType.LUCKY_EGG_RANK]: ["big-egg", "orange"],
  [RankType.NYUWA_DRAW]: ["rune-stone", "cyan"],
  [RankType.NVWARANK_CROSS]: ["rune-stone", "violet"],
  [RankType.SKYGOD_LOTTERY_RANK]: ["star-lord", "gold"],

  [RankType.GAME_OPEN_RIDE]: ["horse-head", "orange"],
  [RankType.GAME_OPEN_WING]: ["feathered-wing", "blue"],
  [RankType.GAME_OPEN_TALISMAN]: ["jade-pendant", "violet"],
  [RankType.GAME_OPEN_BLADE]: ["winged-sword", "cyan"],
  [RankType.GAME_OPEN_ARTIFACT]: ["relic-blade", "red"],
  [RankType.GAME_OPEN_ENLIVENER]: ["spark-spirit", "jade"],
  [RankType.GAME_OPEN_SHIKIGAMI]: ["spectre", "violet"],
  [RankType.GAME_OPEN_CHILD]: ["spirit-child", "pink"],
};

/**
 * The guild check comes first and ART second. MINE_FAMILY thus gets the jade flag, MINE_SELF its
 * cyan crystals, and rank_shikigami, found in neither, the usual roll.
 */
const artOf = (type: RankType): TabArt => (GUILD_LISTS.includes(type) ? GUILDS : (ART[type] ?? USUAL));

/** The icons of the lists' tabs. */
export default defineContent({
  files: Object.fromEntries(Object.values(RankType).flatMap((type) => tabIcons(rankTabIcon, type, ...artOf(type)))),
});
