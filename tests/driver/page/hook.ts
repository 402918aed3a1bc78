// The first script of every page in the journeys' build, and in no other build.

import { GConfig } from "@/core/GConfig";
import type { Handover } from "@/core/host/Handover";
import { random, ticker } from "@/engine";
import { watchForStage } from "./currentStage";
import { watchEarlyReads } from "./earlyReads";
import { openLine } from "./line";
import { watchSockets } from "./link";
import { callPageApi } from "./pageApi";
import { installShortcuts, leaveEdgesRough, setShortcuts } from "./shortcuts";
import { track, trackDownloads } from "./work";

export interface PageSetup {
  /** The sandbox's clock. */
  time: number;
  seed: number;
  /** How the game's page starts: as for a player, with only the stage and resources, or straight into the game. */
  entry: "login" | "stage" | Handover;
  /** Whether the player goes after the monsters of the chapter map. */
  hangup: boolean;
  /** Whether stories and the opening scene are played. */
  stories: boolean;
  /** Whether guides start. */
  guides: boolean;
  /** Whether the offline income and new chapters announce themselves. */
  popups: boolean;
  /** See `shortcuts.ts`. */
  shortcuts: boolean;
  /** Whether the page is pictured for people to look at. */
  pictures: boolean;
  /** Where the driver waits for the page, unless it calls through the browser's tools. */
  line: string | undefined;
  /** Whether the second wave of features waits for the fight. */
  fightFirst: boolean;
}

declare global {
  interface Window {
    /** Answered by the driver. Absent when a person opens this build, who then gets the page as it is. */
    journeySetup?(): Promise<PageSetup>;
    journeyHook: typeof callPageApi;
  }
}

export const pageSetup = window.journeySetup && track(window.journeySetup().then(applySetup));

if (pageSetup) {
  ticker.pause();
  installShortcuts();
  trackDownloads();
  watchSockets();
  watchForStage();
  window.journeyHook = callPageApi;
}

function applySetup(setup: PageSetup): PageSetup {
  ticker.setWallClock(() => setup.time);
  random.seed(setup.seed);
  GConfig.HANGUP_RUN = setup.hangup;
  GConfig.TELL_STORIES = setup.stories;
  GConfig.SHOW_GUIDES = setup.guides;
  GConfig.AUTO_POPUPS = setup.popups;
  setShortcuts(setup.shortcuts);
  if (setup.shortcuts && !setup.pictures) leaveEdgesRough();
  GConfig.FIGHT_FIRST = setup.fightFirst;
  if (setup.fightFirst) watchEarlyReads();
  if (setup.line) openLine(setup.line);
  return setup;
}
