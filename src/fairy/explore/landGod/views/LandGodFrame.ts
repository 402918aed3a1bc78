/*
 * Builds the temple as a frame of three tabs: the furnace, the looks and the anecdotes of the
 * spirits. The keys come from TempleTab, the same numbers that the jumps pass to openLandGod, so a
 * jump and its tab can't drift apart. Each page is given as a function that makes its view, and
 * each tab has a dot with the events that renew it.
 */
import { ANECDOTE_EVENTS } from "@/collection/anecdote/AnecdoteManager";
import { ANECDOTE_SWITCH } from "@/collection/anecdote/protocol";
import { anecdoteChecks } from "@/collection/anecdote/redPoints";
import { AnecdoteView } from "@/collection/anecdote/views/AnecdoteView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { LAND_SPIRITS, TempleTab } from "../protocol";
import { LAND_GOD_EVENTS, landGodChecks } from "../redPoints";
import { LandGodTypesView } from "./LandGodTypesView";
import { LandGodView } from "./LandGodView";

export class LandGodFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: TempleTab.Temple,
        label: "landgod_temple",
        page: () => new LandGodView(),
        redDot: {
          // Covers two stages of the one page: the god can be called, or his furnace or wish has
          // something to do.
          check: () => landGodChecks.checkLandgodOpenRP() || landGodChecks.checkLandgodRedPoint(),
          events: LAND_GOD_EVENTS,
        },
      },
      {
        key: TempleTab.Looks,
        label: "landgod_types",
        page: () => new LandGodTypesView(),
        background: sceneryName("land_gods"),
        redDot: { check: landGodChecks.checkLandgodActRP, events: LAND_GOD_EVENTS },
      },
      {
        key: TempleTab.Spirits,
        label: "landgod_spirits",
        page: () => new AnecdoteView(),
        params: [LAND_SPIRITS],
        switchId: ANECDOTE_SWITCH,
        background: sceneryName("land_spirits"),
        redDot: { check: () => anecdoteChecks.checkShanhaiRP(LAND_SPIRITS), events: ANECDOTE_EVENTS },
      },
    ]);
  }
}
