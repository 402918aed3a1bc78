/*
 * Defines the gods plane as game content: its opening switch, the trials that lead to it, the four
 * areas with their pictures, the sky behind them and the texts. `PLANE_CHAPTER` sets the opening
 * and one of the trials, and the labyrinth reads it too. `AREAS` and `trials` are lists whose
 * order supplies the numbers, which the export turns into table rows, file names and text keys.
 */
import { Currency } from "@/core/goods/currencies";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { planeArt } from "@/pve/godsPlane/planeArt";
import { PlaneEffect } from "@/pve/godsPlane/planeEffects";
import { PLANE_JUMP, PlaneSwitch } from "@/pve/godsPlane/protocol";
import { MAP_SIZE } from "@/pve/godsPlane/views/planeLayout";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tone } from "../../art/color";
import { aura } from "../../art/effects/aura";
import { palace } from "../../art/emblems";
import type { Subject } from "../../art/icon";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { ROAD_CHAPTER } from "../../fairy/road/chapters";
import { beatBosses } from "../../guide/taskGoals";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { olympusMode } from "./olympusMode";
import { isle, planeSky } from "./planeArt";

/** The chapter at which the gods plane calls, from the fairy road. Its trials are done on the way to the next one. */
export const PLANE_CHAPTER = ROAD_CHAPTER + 1;
/**
 * Trials take consecutive ids from here, 32501 to 32503 for the present three. Inserting one
 * anywhere but at the end renumbers those after it.
 */
const FIRST_TRIAL = 32501;

/**
 * Position gives the area's number, from 1, in both its picture and its `plane_area_` text. The
 * tuple is spread straight into `isle`, so its order must follow that function's parameters.
 */
const AREAS: readonly [name: string, icon: Subject, tone: Tone][] = [
  ["神阙", palace, "gold"],
  ["幽都", "demon-face", "violet"],
  ["沧溟", "trident", "blue"],
  ["星墟", "star-swirl", "jade"],
];

/**
 * The chapter goal counts the chapter reached, while its text names the one to pass: if
 * `PLANE_CHAPTER` were 10, the text would say 10 and `mv` would be 11. Rewards are written as a
 * currency id and an amount, joined by a comma.
 */
const trials = [
  { type: TaskCondition.KillMonsters, mv: 300, de: "斩妖300只，淬炼神魂", reward: `${Currency.gold},200000` },
  {
    type: TaskCondition.Chapter,
    mv: PLANE_CHAPTER + 1,
    de: `通过第${PLANE_CHAPTER}关`,
    reward: `${Currency.point},50`,
  },
  { ...beatBosses(5), de: "击败5名首领，磨砺神威", reward: `${Currency.point},50` },
];

const functions = defineFunctions([
  {
    id: PlaneSwitch.Plane,
    name: "神界",
    opens: atChapter(PLANE_CHAPTER),
    preview: { desc: "唤醒天女，踏入诸神的世界", art: medallion(palace, "", { size: 120, tone: "gold" }) },
  },
]);

/**
 * `tid` and `tt` are added after each goal is spread, so a goal cannot override them. The plot's
 * `bgImg` uses the same scenery name from which `planeSky` makes its file name; rename both
 * together.
 */
export default defineContent(functions, {
  tables: {
    tasktemp: rowsBy(
      "tid",
      trials.map((goal, index) => ({ ...goal, tid: FIRST_TRIAL + index, tt: TaskType.GodsPlane })),
    ),
  },
  files: {
    ...Object.fromEntries(AREAS.map((area, index) => [planeArt.area(index + 1), isle(...area)])),
    ...olympusMode(OlympusMode.PhantomSpace, "诸神空间", ["breaking-chain", "orange"]),
  },
  images: {
    ...planeSky(MAP_SIZE.width, MAP_SIZE.height),
    ...pageScenery({
      olympus: ["mystic", 0.2],
      plane_2: ["inferno", 0.3],
      plane_3: ["frost", 0.2],
      plane_4: ["forest", 0.2],
    }),
  },
  animations: effectSheets({ [PlaneEffect.aura]: { ftime: 90, layers: [aura("gold", { size: 280 })] } }),
  json: { output: { [PLANE_JUMP]: "神界" } },
  staticData: {
    PLOT_DATA: {
      content: {
        1: {
          open: true,
          bgImg: sceneryName("gods_plane"),
          popTxt: "天门开了。轻触<font color=#ffe241>神阙</font>，去唤醒沉睡的众神。",
        },
      },
    },
  },
  texts: {
    gods_plane: "神界",
    godsplane_5: "神界试炼",
    plane_olympus: "神阙",
    plane_preview: "众神居所",
    plane_preview_desc: "云海之上，众神的位面正在苏醒。\n完成试炼，开启通往神界的天门。",
    plane_activate: "开启神界",
    plane_trials_done: "试炼进度：{}/{}",
    plane_area_shut: "天门未开，此界众神仍在沉睡。",
    plane_area_asleep: "先在神界地图唤醒神阙",
    ...Object.fromEntries(AREAS.map(([name], index) => [`plane_area_${index + 1}`, name])),
  },
});
