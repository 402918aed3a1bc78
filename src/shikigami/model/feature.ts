import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { benchSwaps } from "@/battle/debug/BattleDebugData";
import { summonTypeSlot } from "@/battle/formulas/fightSlots";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { IconManager } from "@/core/resources/IconManager";
import { SkgmType, UseKind } from "./protocol";
import { cardRow, isLegend, isSummonType } from "./rules";
import { ShikigamiManager } from "./ShikigamiManager";
import { ShikigamiMsgProxy } from "./ShikigamiMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    shikigami: ShikigamiManager;
  }
}

function sendUse(card: number): void {
  const row = cardRow(card);
  if (row && isLegend(row)) ShikigamiMsgProxy.sendUse(UseKind.Legend, card, card);
  else ShikigamiMsgProxy.sendUse(UseKind.Normal, card);
}

function setLineUp(lineUp: ShikigamiManager["fightShikigami"]): void {
  App.shikigami.fightShikigami = lineUp;
  DispatcherManager.dispatch(GEvent.SHIKIGAMI_ATTR);
}

/** The go-to link to the slots, where a shikigami is gained. */
const SLOTS_JUMP = 17;

export default defineFeature({
  models: () => ({ shikigami: ShikigamiManager.instance }),
  proxies: [ShikigamiMsgProxy],
  register() {
    summonTypeSlot.fill(isSummonType);
    addGrowthOwner(SkgmType.Card, {
      events: [GEvent.SHIKIGAMI_POINT],
      awakeType: SkgmType.Awake,
      star: (card) => App.shikigami.getStarByType(card),
      awakeStar: (card) => App.shikigami.getAwakeStar(card),
      starPower: (card) => App.shikigami.getStarCapByType(card),
      cardSort: (a, b) => App.shikigami.cardSort(a, b),
      tipJump: ({ p1 }) => (App.shikigami.getGradeByType(Number(p1)) === 0 ? SLOTS_JUMP : undefined),
      nameIcon: (_icon, card) => IconManager.getShikigamiName(card),
      sendStar: ShikigamiMsgProxy.sendStar,
      sendUse,
    });
    benchSwaps.register("shikigami", () => {
      const { fightShikigami } = App.shikigami;
      setLineUp({});
      return () => setLineUp(fightShikigami);
    });
  },
});
