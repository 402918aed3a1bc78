/*
 * Sets up what surrounds the soul screens: the switches that open them, the chapters at which
 * souls unlock, the menu button, the small pictures and the tab names. TABS feeds the switches,
 * the jump names and the texts, while SOULS gives the unlock rows, mottos and names. All of it is
 * worked out once and joined in the export.
 */
import { picture } from "@sandbox/content/art/picture";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { lettering, pageTitle } from "@sandbox/content/art/recipes/lettering";
import { medallion } from "@sandbox/content/art/recipes/medallion";
import { rect } from "@sandbox/content/art/svg";
import { defineContent } from "@sandbox/content/build/defineContent";
import { defineFunctions } from "@sandbox/content/core/defineFunctions";
import { allOf, atChapter, privilegeRows } from "@sandbox/content/core/privilegeRows";
import { barButtons } from "@sandbox/content/mainui/barButtons";
import { qualityColor } from "@/core/goods/qualities";
import { UIConst } from "@/core/ui/UIConst";
import { SOUL_PRIVILEGE, SOUL_SWITCH, SoulTab, soulJump, TAB_SWITCHES } from "@/role/soul/protocol";
import { FUSE_STONE, SOULS, TAB_CHAPTERS } from "./supplies";

/**
 * The text is the key under which the name is exported; the name also follows 武魂 in the switch and
 * jump names.
 */
const TABS = [
  { tab: SoulTab.Rings, text: "soul_tab_rings", name: "魂环" },
  { tab: SoulTab.Body, text: "soul_tab_body", name: "魂体" },
  { tab: SoulTab.Skills, text: "soul_tab_skills", name: "魂技" },
  { tab: SoulTab.Bones, text: "soul_tab_bones", name: "魂骨" },
  { tab: SoulTab.Guide, text: "soul_tab_guide", name: "图鉴" },
];

const CHAPTERS_PER_SOUL = 10;
/**
 * Each value becomes a frame named soul_qua_ and the quality, so a new quality needs an entry
 * here.
 */
const FRAME_QUALITIES = [3, 4, 5, 6, 7];

/**
 * The rings tab has no condition of its own, because the main switch already waits for the rings
 * chapter.
 */
const functions = defineFunctions([
  {
    id: SOUL_SWITCH,
    name: "武魂",
    opens: atChapter(TAB_CHAPTERS[SoulTab.Rings]),
    preview: {
      desc: "唤醒本命武魂，镶嵌万年魂环",
      art: medallion("spark-spirit", "", { tone: "cyan" }),
      reward: `${FUSE_STONE},30`,
    },
  },
  ...TABS.map(({ tab, name }) => ({
    id: TAB_SWITCHES[tab],
    name: `武魂${name}`,
    opens: tab === SoulTab.Rings ? undefined : atChapter(TAB_CHAPTERS[tab]),
  })),
]);

const unlockRows = SOULS.flatMap((_, index) => {
  // The first soul opens with the rings tab itself and each later one ten chapters after the one
  // before, so the third comes 20 chapters later.
  const chapter = TAB_CHAPTERS[SoulTab.Rings] + index * CHAPTERS_PER_SOUL;
  // Kept as entries, so that the rows of all souls can be merged into one privilegetemp table in
  // the export.
  return Object.entries(privilegeRows(SOUL_PRIVILEGE, index + 1, [allOf(atChapter(chapter))]));
});

/**
 * The stroke lies half on each side of the edge, so an inset of 1.5 keeps its full width of 3
 * inside: 1.5 + 83 + 1.5 = 86.
 */
const qualityFrame = (quality: number) =>
  picture(86, 104, () =>
    rect(1.5, 1.5, 83, 101, { rx: 8, fill: "none", stroke: qualityColor(quality), strokeWidth: 3 }),
  );

const frames = {
  soul_title: pageTitle("武魂"),
  soul_bag: goodsIcon("bundle"),
  soul_compose: goodsIcon("anvil-impact"),
  soul_break: goodsIcon("hammer-break"),
  soul_step: goodsIcon("upgrade"),
  soul_pack: goodsIcon("present"),
  soul_achieve: goodsIcon("ding"),
  ...Object.fromEntries(SOULS.map(({ motto }, index) => [`soul_tip_${index + 1}`, lettering(motto, { size: 20 })])),
  ...Object.fromEntries(FRAME_QUALITIES.map((quality) => [`soul_qua_${quality}`, qualityFrame(quality)])),
};

const button = barButtons("chat", { soul: { art: ["spark-spirit", "武魂", "cyan"], index: 20 } });

export default defineContent(functions, button, {
  tables: {
    privilegetemp: Object.fromEntries(unlockRows),
  },
  sheets: { soul: { group: UIConst.SOUL, frames } },
  json: { output: Object.fromEntries(TABS.map(({ tab, name }) => [soulJump(tab), `武魂${name}`])) },
  texts: {
    soul_star_adds: "各星另加",
    ...Object.fromEntries(TABS.map(({ text, name }) => [text, name])),
    ...Object.fromEntries(SOULS.map(({ name }, index) => [`soul_name_${index + 1}`, name])),
    soul_locked: "尚未解锁：{}",
  },
});
