import type { SlotName } from "@/mainui/bindSlot";
import { redEnvelope } from "../art/keepsakes";
import { picture } from "../art/picture";
import { defineContent } from "../build/defineContent";
import { type ButtonArt, barIcons } from "./barButtons";

/** The header shows its buttons at two thirds of the size, and their names must stay legible. */
const HEADER_LABEL = 25;

/** The face of a noble's button, on which his grade is written. */
const bare = picture(1, 1);

/** The currency counters show the goods' own pictures. */
const art: Record<Exclude<SlotName, "goldBtn" | "pointBtn"> | "vipBtn_noble" | "vipBtn_super", ButtonArt> = {
  roleBtn: ["immortal", "角色"],
  skillBtn: ["spell-book", "技能"],
  shikigamiBtn: ["fox-tail", "式神"],
  fairyBtn: ["yin-yang", "修仙"],
  talismanBtn: ["winged-sword", "法宝"],
  storeBtn: ["anvil-impact", "锻造"],
  bagBtn: ["swap-bag", "背包"],
  oneKeySmltingBtn: ["cauldron", "熔炼", "red"],

  challengeBtn: ["temple-gate", "副本"],
  monsterBtn: ["demon-face", "首领"],
  pvpBtn: ["crossed-swords", "仙途"],
  mcamBtn: ["pagoda", "魔窟"],
  fucPreviewBtn: ["crystal-ball", "预告"],
  dailyBtn: ["scroll-unfurled", "日常"],
  tianDiBtn: ["evil-comet", "天降首领", "red"],
  fairyWelfareBtn: ["present", "福利", "red"],

  vipBtn: ["crown", "贵族", "red", HEADER_LABEL],
  vipBtn_noble: [bare, "贵族", "red", HEADER_LABEL],
  vipBtn_super: [bare, "贵族", "violet", HEADER_LABEL],
  rankBtn: ["honour-roll", "排行", "ink", HEADER_LABEL],
  upCapBtn: ["upgrade", "变强", "jade", HEADER_LABEL],

  emailBtn: ["envelope", "邮件", "jade"],
  otherBtn: ["conversation", "私信", "jade"],
  redBagBtn: [redEnvelope, "红包", "red"],
  inviteBtn: ["three-friends", "邀请", "jade"],
  retrieveBtn: ["backward-time", "找回", "jade"],
  flowerBtn: ["peach-blossom", "鲜花", "red"],
  catchLogBtn: ["rope-coil", "抓捕", "jade"],
};

export default defineContent({ sheets: barIcons(art) });
