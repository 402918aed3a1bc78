/*
 * Maps the demon display's pages, editions and places to pictures when the module loads, and hands
 * them over in three forms: single files for the tab icons, sheets grouped by the window that
 * shows them, and page scenery. Editions come from the shared list, and their frames and scenery
 * are numbered by position from 1. Reordering that list therefore moves a portrait and its
 * backdrop to another number together.
 */
import { demonArt } from "@/activity/demonDisplay/demonArt";
import { DemonPage } from "@/activity/demonDisplay/protocol";
import { UIConst } from "@/core/ui/UIConst";
import type { Tone } from "../../art/color";
import { fruitMountain, gateway, gourd, ingots } from "../../art/emblems";
import type { Subject } from "../../art/icon";
import { litGround } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { DISC_SIDE, disc } from "../../art/recipes/disc";
import { herald } from "../../art/recipes/herald";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { tabIcons } from "../../art/recipes/tabIcons";
import { treasure } from "../../art/recipes/treasure";
import { defineContent } from "../../build/defineContent";
import { netherJudge } from "../../world/creatures/legends";
import { creatureStill } from "../../world/creatures/recipes";
import { EDITIONS } from "./editions";

/**
 * The Record over DemonPage makes a new page a type error until it has an entry here, so no page
 * goes without a tab icon. A subject is either the name of an icon or a drawn emblem such as the
 * gourd.
 */
const PAGES: Readonly<Record<DemonPage, readonly [subject: Subject, tone: Tone]>> = {
  [DemonPage.Tasks]: ["scroll-unfurled", "jade"],
  [DemonPage.Trial]: ["gong", "orange"],
  [DemonPage.Camp]: ["cave-entrance", "blue"],
  [DemonPage.Shop]: ["swap-bag", "violet"],
  [DemonPage.Charge]: ["gold-stack", "red"],
  [DemonPage.Pass]: ["command-token", "gold"],
  [DemonPage.Feedback]: ["open-treasure-chest", "cyan"],
  [DemonPage.Draw]: [gourd, "violet"],
  [DemonPage.Packs]: ["present", "red"],
  [DemonPage.SixthFeedback]: ["ding", "gold"],
  [DemonPage.Monkeys]: ["monkey", "orange"],
  [DemonPage.Magic]: ["three-friends", "violet"],
};

/**
 * Object.entries gives the page keys as text, so Number turns them back before tabIcons gets them.
 * flatMap flattens what each call returns into one list of entries, the shape Object.fromEntries
 * needs below.
 */
const icons = Object.entries(PAGES).flatMap(([page, art]) => tabIcons(demonArt.page, Number(page), ...art));

/** The one of the hub is large, the others head the page of their tasks. */
const demons = EDITIONS.map(({ art, tale }, index) => [
  `dd_demon_${index + 1}`,
  treasure(...art, { size: tale ? 150 : 300 }),
]);

/** What stands at the places of the hub, by their numbers. */
const PLACES: readonly [subject: Subject, tone: Tone][] = [
  [fruitMountain, "jade"],
  [ingots, "red"],
  [gateway, "gold"],
  [gourd, "violet"],
];

/**
 * Both kinds of node share the side DISC_SIDE and a gold rim, so one can replace the other without
 * a shift; only the face differs, orange or ink.
 */
const node = (face: Tone, rim: Tone): Picture => picture(DISC_SIDE, DISC_SIDE, () => disc(litGround(face), rim));

/**
 * With six editions the hub sheet holds dd_demon_1 to dd_demon_6: the first five have a tale and
 * are drawn at 150, the sixth at 300. The scenery demon_1 to demon_6 follows the same numbers.
 */
export default defineContent({
  files: Object.fromEntries(icons),
  sheets: {
    demondisplay: {
      group: [UIConst.DEMON_DISPLAY_MAIN, UIConst.DEMON_DISPLAY_SIXTH_MAIN, "DemonDispalySixthFrame"],
      resolution: 1.5,
      frames: {
        ...Object.fromEntries(demons),
        dd_judge: herald(creatureStill(netherJudge(0x4a3c74, 0x6af0c0)), "无常判官", "violet"),
        dd_gourd: treasure(gourd, "violet", { size: 230, gems: 6 }),
        dd_defence: skillIcon("palisade", "red"),
      },
    },
    demonsixth: {
      group: UIConst.DEMON_DISPLAY_SIXTH_MAIN,
      resolution: 1.5,
      frames: Object.fromEntries(
        PLACES.map(([subject, tone], index) => [`ds_place_${index + 1}`, treasure(subject, tone, { size: 128 })]),
      ),
    },
    demonsdefendcamp: {
      group: "DemonsDefendFrame",
      resolution: 1.5,
      frames: {
        ddc_node_light: node("orange", "gold"),
        ddc_node_gary: node("ink", "gold"),
        ddc_tasks: skillIcon("scroll-unfurled", "jade"),
      },
    },
  },
  images: pageScenery({
    ...Object.fromEntries(EDITIONS.map(({ mood }, index) => [`demon_${index + 1}`, [mood, 0.5] as const])),
    demon_defence: ["night", 0.35, "bridge"],
  }),
});
