import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { litButtons, standingLit } from "@tests/guide/road/litButtons";
import type { BossFight } from "@tests/guide/road/RoadPlayer";
import { startHeadlessGame } from "@tests/headless/startHeadlessGame";
import { App } from "@/core/App";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { OPEN_CONDITIONS } from "@/core/conditions/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { RaidMsgProxy } from "@/pve/offline/RaidMsgProxy";
import { paths } from "../../../tools/paths";
import { report } from "../soak";
import { Acquaintance } from "./Acquaintance";
import { drawStay, type Sample } from "./drawStay";
import { Hoard } from "./Hoard";
import { StayingPlayer } from "./StayingPlayer";

const MINUTE_MS = 60_000;
const DAY_MINUTES = 24 * 60;
const SAMPLE_MINUTES = 10;
/** A task that keeps a player longer is worth a look. */
const LONG_TASK_MINUTES = 10;

/** How a newcomer spends his first days. */
export interface Stay {
  title: string;
  /** Names his curve in `docs/pictures`, if a document shows it. */
  picture?: string;
  days: number;
  minutesADay: number;
  /** Whether he often leaves the tasks alone, and raises whatever he happens upon. */
  wanders?: boolean;
  /** Whether he meets somebody every day. */
  meets?: boolean;
}

/** The functions that have to be reached, and have been. */
function openFunctions(): string[] {
  const rows = PrivilegeTempCate.instance.getMasTypeTempByMas(OPEN_CONDITIONS) ?? [];
  const ids = [...new Set(rows.map(({ sonType }) => sonType))].filter((id) => SwitchHelps.isopen(id, false));
  return ids.map((id) => `${id} ${TemplateManager.getSwitchObjById(id)?.name ?? ""}`);
}

/** The life that the player had left, and his power, by which the bosses are tuned. */
const inWords = ({ chapter, won, life, seconds, power }: BossFight) =>
  `${chapter} ${won ? `${life}% after ${seconds} s` : "LOST"} with ${Math.round(power / 1000)}k`;
const added = (now: readonly string[], before: readonly string[]) => now.filter((entry) => !before.includes(entry));

/** Plays a newcomer's first days, prints what each brings, and may draw their curve. */
export async function playDays({
  title,
  picture,
  days: count,
  minutesADay,
  wanders = false,
  meets,
}: Stay): Promise<void> {
  const game = await startHeadlessGame();
  const player = new StayingPlayer(game, wanders);
  const hoard = new Hoard();
  const acquaintance = meets ? new Acquaintance(game) : undefined;
  const days: Sample[][] = [];
  let known: string[] = [];
  let evening: string[] = [];

  for (let day = 1; day <= count; day++) {
    await game.play(MINUTE_MS / 2);
    const samples: Sample[] = [];
    days.push(samples);
    const morning = litButtons();
    RaidMsgProxy.offlineReward();
    for (let minute = 0; minute < minutesADay; minute += SAMPLE_MINUTES) {
      await player.playFor(SAMPLE_MINUTES * MINUTE_MS);
      hoard.look();
      samples.push({
        hour: player.played / (60 * MINUTE_MS),
        chapter: App.playerVo.chapter,
        power: App.player.totalCap,
        functions: openFunctions().length,
        dots: standingLit(),
      });
    }
    acquaintance?.meet(day);
    const functions = openFunctions();
    const lit = litButtons();
    console.log(`Day ${day}`, {
      ...samples.at(-1),
      level: App.playerVo.grade,
      opened: added(functions, known).join(", "),
      litOvernight: added(morning, evening).join(", "),
      lit: lit.join(", "),
      longTasks: player.tasks.splice(0).filter(({ minutes }) => minutes > LONG_TASK_MINUTES),
      bosses: player.fights.splice(0).map(inWords).join(", "),
    });
    [known, evening] = [functions, lit];
    if (picture) writeFileSync(join(paths.root, `docs/pictures/${picture}.svg`), drawStay(title, days));
    game.skip((DAY_MINUTES - minutesADay) * MINUTE_MS);
  }
  if (acquaintance) console.log("Shared with somebody:", acquaintance.story);
  console.log("Gathered and never spent:", hoard.unspent().join(", "));
  report({ name: `${title}: chapter`, value: App.playerVo.chapter, unit: "" });
}
