/*
 * Lists the ways to grow stronger in six groups, each way with an icon, a star rating, a short
 * text and the page it leads to. The helpers build a row and, as they go, draw its medallion into
 * a shared table of files. That table is complete only once the whole list has been built, after
 * which the export hands over both together.
 */
import { GAME_OPEN_SWITCH } from "@/activity/gameOpen/protocol";
import { ActivityType } from "@/activity/model/ActivityType";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { EnlivenerJump } from "@/advance/enlivener/protocol";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { FaceMaskJump } from "@/advance/faceMask/protocol";
import { INHERITED_JUMP, INHERITED_SWITCH } from "@/advance/inherited/protocol";
import { LIQI_JUMP, LIQI_SWITCH } from "@/advance/liqi/protocol";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { PhantomJump } from "@/advance/phantom/protocol";
import { SEA_PET_SWITCH, SeaPetJump } from "@/advance/seaPet/protocol";
import { SOUL_SWITCH, TrumpJump } from "@/advance/trump/protocol";
import { TURN_SUIT_JUMP, TURN_SUIT_SWITCH } from "@/advance/turnSuit/protocol";
import type { UpCapRow } from "@/advance/upcap/UpCapGroup";
import { ChildJump, ChildSwitch } from "@/child/model/protocol";
import { ANECDOTE_JUMP, ANECDOTE_SWITCH } from "@/collection/anecdote/protocol";
import { NEW_SWORD_JUMP, NEW_SWORD_SWITCH } from "@/collection/newSword/protocol";
import { NINE_SWORD_JUMP, NINE_SWORD_SWITCH } from "@/collection/nineSwords/protocol";
import { RANDOM_CARD_JUMP, RANDOM_CARD_SWITCH } from "@/collection/randomCards/protocol";
import { activityLink } from "@/core/links/activityLinks";
import { IconManager } from "@/core/resources/IconManager";
import { BEAUTY_JUMP, BEAUTY_SWITCH } from "@/couple/beauties/protocol";
import { RING_SWITCH, RingJump } from "@/couple/ring/protocol";
import { DEVOUR_JUMP, DEVOUR_SWITCH } from "@/cultivation/devour/protocol";
import { LEGEND_WEAPON_JUMP, LEGEND_WEAPON_SWITCH } from "@/cultivation/legendWeapon/protocol";
import { SkillJump, SkillSwitch } from "@/cultivation/skills/protocol";
import { TERRITORY_JUMP, TERRITORY_SWITCH } from "@/cultivation/territory/protocol";
import { TurnupJump, TurnupSwitch } from "@/cultivation/turnup/protocol";
import { FairySwitch, FIND_FAIRY_JUMP } from "@/fairy/finding/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { ForgingJump, ForgingSwitch } from "@/items/forging/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { RoleJump } from "@/role/frame/RoleTab";
import { GATHER_JUMP, GATHER_SWITCH } from "@/role/gather/protocol";
import { RUNE_SWITCH, RuneJump } from "@/role/runes/protocol";
import { TAB_SWITCHES as SOUL_TAB_SWITCHES, SoulTab, soulJump } from "@/role/soul/protocol";
import { SuitJump, SuitSwitch } from "@/role/suits/protocol";
import { ShikigamiJump, ShikigamiSwitch } from "@/shikigami/model/protocol";
import { RechargeJump } from "@/shop/recharge/protocol";
import type { Subject } from "../art/icon";
import type { Picture } from "../art/picture";
import { medallion } from "../art/recipes/medallion";
import { defineContent } from "../build/defineContent";
import { type Treasure, Treasures } from "../guide/road/steps";

/**
 * Filled by the calls to way and firstCharge while UPCAP_CONFIGDATA is being built, so it has to
 * be declared before that list.
 */
const files: Record<string, Picture> = {};

/**
 * Does two things: returns the row and files its picture. The name is passed on to the medallion
 * and does not appear in the row. Without an optype, as for wearing, smelting and the chapter
 * boss, the row carries no switch to check.
 */
function way(name: string, subject: Subject, star: number, desc: string, jumpid: number, optype?: number): UpCapRow {
  // The jump code makes the icon's name unique. Two ways to the same page would share one icon,
  // and the later picture would replace the earlier.
  const icon = `upcap_${jumpid}`;
  // The file is stored under the path for the very name that the row carries, so the two cannot
  // drift apart.
  files[IconManager.getResultsOpenIcon(icon)] = medallion(subject, name);
  return { icon, star, desc, jumpid, optype };
}

/** A card system, whose cards have a page of their own. */
function treasure(subject: Subject, star: number, desc: string, { name, system, jumps }: Treasure): UpCapRow {
  // The grade page is the main target and so names the icon, while the page of the cards goes into
  // jumpid2. The switch is the system's own, which keeps the row in step with the function it
  // leads to.
  return { ...way(name, subject, star, desc, jumps.grade, system.switchId), jumpid2: jumps.cards };
}

/** Until the first charge it promises that one's gifts. */
function firstCharge(): UpCapRow {
  // This row needs two pictures, so it names its icons itself instead of going through way, and
  // files both.
  const [before, after] = ["upcap_first", "upcap_charge"];
  files[IconManager.getResultsOpenIcon(before)] = medallion("present", "首充");
  files[IconManager.getResultsOpenIcon(after)] = medallion("cut-diamond", "充值");
  // Both icon names travel in one field, divided by a comma, with the one for before the first
  // charge in front; their order matters.
  return { icon: `${before},${after}`, star: 5, desc: "充值仙玉，尽享豪礼", jumpid: RechargeJump, optype: 0 };
}

/**
 * These three are not taken from the road guide's Treasures, so they are put together here in the
 * same shape, which lets treasure handle all card systems alike.
 */
const Masks: Treasure = { name: "面具", system: faceMaskSystem, jumps: FaceMaskJump };
const Phantoms: Treasure = { name: "幻神", system: phantomSystem, jumps: PhantomJump };
const Enliveners: Treasure = { name: "器灵", system: enlivenerSystem, jumps: EnlivenerJump };

/**
 * Stars run from 3 to 5 and do not set the order: among the equipment, the chapter boss with 4
 * stands behind three ways with 3. The soul pages use the same SoulTab for the jump and for the
 * switch, and a new one must do so too, or its row would depend on another tab. The ranking row
 * adds a funnytype to what way returns, the same activity type from which its link is made.
 */
const UPCAP_CONFIGDATA = [
  {
    title: "提升外观",
    list: [
      treasure("wings", 5, "进阶仙翼，收集幻化", Treasures.wings),
      treasure("relic-blade", 5, "淬炼神兵，收集幻化", Treasures.artifact),
      treasure("hanfu", 4, "裁制时装，收集霓裳", Treasures.fashion),
      treasure("fox-head", 4, "喂养灵宠，提升星级", Treasures.pet),
      treasure("winged-sword", 4, "淬炼飞剑，领悟天赋", Treasures.blade),
      treasure("flame", 3, "温养灵火，突破品阶", Treasures.fire),
      treasure("opera-mask", 3, "吞噬残面，突破千面", Masks),
      way("转装", "hanfu", 3, "三件齐备，合而为一", TURN_SUIT_JUMP, TURN_SUIT_SWITCH),
      way("异兽", "sea-dragon", 3, "寻访山海，异兽来归", SeaPetJump.pets, SEA_PET_SWITCH),
    ],
  },
  {
    title: "提升法宝",
    list: [
      treasure("horse-head", 5, "进阶坐骑，激活羁绊", Treasures.ride),
      treasure("bronze-bell", 4, "祭炼法器，领悟天赋", Treasures.talisman),
      treasure("general-helmet", 3, "召唤幻神，解封神魔", Phantoms),
      treasure("spirit-child", 3, "温养器灵，集齐灵装", Enliveners),
      way("器魂", "dragon-orb", 3, "集齐四魄，凝聚器魂", TrumpJump.souls, SOUL_SWITCH),
      way("礼器", "wine-cup", 3, "点亮礼器，集齐成套", LIQI_JUMP, LIQI_SWITCH),
      way("传承", "tied-scroll", 3, "研读玉简，承继先贤", INHERITED_JUMP, INHERITED_SWITCH),
    ],
  },
  {
    title: "提升修行",
    list: [
      way("转生", "yin-yang", 5, "完成考验，破境转生", TurnupJump.Rebirth, TurnupSwitch.Main),
      way("灵根", "growth", 4, "培养灵根，突破瓶颈", TurnupJump.Roots, TurnupSwitch.Roots),
      way("吞噬", "wolf-head", 4, "吞噬灵物，积累修为", DEVOUR_JUMP, DEVOUR_SWITCH),
      way("领域", "magic-portal", 4, "完成任务，开拓领域", TERRITORY_JUMP, TERRITORY_SWITCH),
      way("仙法", "spell-book", 4, "研习仙法，提升威力", SkillJump.Books, SkillSwitch.Book),
      way("武魂", "dragon-spiral", 4, "吸收魂环，唤醒武魂", soulJump(SoulTab.Rings), SOUL_TAB_SWITCHES[SoulTab.Rings]),
      way("魂体", "dragon-head", 3, "披挂魂装，激活魂体", soulJump(SoulTab.Body), SOUL_TAB_SWITCHES[SoulTab.Body]),
      way("魂骨", "head-bone", 3, "集齐魂骨，激活套装", soulJump(SoulTab.Bones), SOUL_TAB_SWITCHES[SoulTab.Bones]),
      way("神剑", "sword-clash", 4, "集齐剑材，铸成神剑", NEW_SWORD_JUMP, NEW_SWORD_SWITCH),
      way("九仙剑", "sword-brandish", 3, "唤醒九柄仙剑", NINE_SWORD_JUMP, NINE_SWORD_SWITCH),
      way("传世神兵", "sword-altar", 3, "祭炼神兵，收服剑魄", LEGEND_WEAPON_JUMP, LEGEND_WEAPON_SWITCH),
      way("异闻", "scroll-unfurled", 3, "收集异闻，感悟天地", ANECDOTE_JUMP, ANECDOTE_SWITCH),
      way("灵符", "talisman", 3, "炼制灵符，随缘化力", RANDOM_CARD_JUMP, RANDOM_CARD_SWITCH),
    ],
  },
  {
    title: "提升装备",
    list: [
      way("穿戴", "general-armor", 5, "换上更好的装备", RoleJump.Equipment),
      way("强化", "anvil", 4, "强化全身装备", ForgingJump.Strengthen, ForgingSwitch.Strengthen),
      way("宝石", "gems", 3, "镶嵌更高的宝石", ForgingJump.Gems, ForgingSwitch.Gems),
      way("进化", "stone-pile", 3, "以灵石进化装备", ForgingJump.Stones, ForgingSwitch.Stones),
      way("套装", "armor-upgrade", 3, "集齐部件，激活属性", GATHER_JUMP, GATHER_SWITCH),
      way("闯关", "demon-face", 4, "击败首领，获取装备", SourceJump.ChapterBoss),
      way("熔炼", "cauldron", 3, "熔炼多余的装备", BagJump.Smelting),
      way("符文", "rune-stone", 3, "炼制符文，镶满符阵", RuneJump.Inlay, RUNE_SWITCH),
      way("神装", "beast-armor", 3, "锻造天神套装", SuitJump.God, SuitSwitch.God),
    ],
  },
  {
    title: "提升同伴",
    list: [
      way("式神", "paw-print", 5, "提升式神，派遣上阵", ShikigamiJump.Slots, ShikigamiSwitch.Main),
      way("升星", "star-swirl", 4, "收集式神卡，提升星级", ShikigamiJump.Stars, ShikigamiSwitch.Stars),
      way("阵法", "all-for-one", 4, "参悟阵法，众志成城", ShikigamiJump.Formations, ShikigamiSwitch.Formation),
      way("式神法宝", "ruyi", 3, "集齐式神的法宝", ShikigamiJump.Artifacts, ShikigamiSwitch.Artifacts),
      way("御魂", "burning-eye", 3, "为式神的御魂注灵", ShikigamiJump.RoyalSoul, ShikigamiSwitch.RoyalSoul),
      way("宝物", "fire-bowl", 3, "激活式神宝物", ShikigamiJump.Treasures, ShikigamiSwitch.Treasures),
      way("仙童", "baby-face", 4, "抚育仙童，并肩作战", ChildJump.cards, ChildSwitch.Main),
      way("红颜", "silk-fan", 4, "结识红颜，提升情谊", BEAUTY_JUMP, BEAUTY_SWITCH),
      way("同心戒", "linked-rings", 3, "温养同心戒", RingJump.ring, RING_SWITCH),
      way("仙子", "ruyi", 3, "寻访仙子，共参大道", FIND_FAIRY_JUMP, FairySwitch.Main),
    ],
  },
  {
    title: "福利助力",
    list: [
      firstCharge(),
      {
        ...way(
          "冲榜",
          "honour-roll",
          4,
          "与同期道友竞逐成长",
          activityLink(0, ActivityType.GameOpenRank),
          GAME_OPEN_SWITCH,
        ),
        funnytype: ActivityType.GameOpenRank,
      },
    ],
  },
];

/**
 * The shorthand makes the constant's name the key in staticData, so renaming it would change what
 * is published. The files are passed as the very table that the helpers filled, not a list kept by
 * hand, so a new way needs no entry here.
 */
export default defineContent({
  texts: { upcap1: "推荐指数", upcap3: "我要变强", public250: "活动当前未开放" },
  staticData: { UPCAP_CONFIGDATA },
  files,
});
