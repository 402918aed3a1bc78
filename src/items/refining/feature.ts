/*
 * Plugs the role's furnace into the game: its model, messages, screen, tip, guide, red points and
 * entry points. The declare blocks only widen shared types and leave nothing at run time; the
 * values behind them come from the feature definition and from register. Both views are imported
 * as types here and loaded by import() when asked for. The bar button, the jump and the function
 * entry share one open closure, and start adds the listener that shows lottery prizes.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { BagType } from "@/core/goods/BagType";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { addQueueRow } from "@/guide/daily/queueRows";
import { addBarButton } from "@/mainui/addBarButton";
import { addEffectNames } from "@/widgets/effects/EffectData";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { RewardMotBoxAction } from "@/widgets/reward/RewardMotBoxAction";
import { NoviceNodeRefin } from "./guideNodes";
import { FurnaceKind, type LotteryResult, REFINING_JUMP, REFINING_SWITCH } from "./protocol";
import { refiningQueueRow } from "./queueRow";
import { RefiningManager } from "./RefiningManager";
import { RefiningMsgProxy } from "./RefiningMsgProxy";
import { REFINING_EVENTS, refiningChecks, refiningDot } from "./redPoints";
import { RefiningEffect } from "./refiningArt";
import type { RefiningFrame } from "./views/RefiningFrame";
import type { RefiningGoodsTips } from "./views/RefiningGoodsTips";

/**
 * An interface can extend a named object type but not a typeof expression, hence the two aliases.
 * Checks or effects added to those objects thus reach the shared interfaces by themselves.
 */
type RefiningChecks = typeof refiningChecks;
type RefiningEffects = typeof RefiningEffect;

declare module "@/core/App" {
  interface AppMembers {
    refin: RefiningManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    REFINING_UPDATE: [];
    /** A material has been chosen, which closes the put-in list. */
    REFINING_CLOST: [];
    /** The current slot is about to be sped up. */
    REFINING_SINGLE: [];
    REFINING_MANY: [slotIndexes: number[]];
    REFININGTREASURE_UPDATE: [result: LotteryResult];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends RefiningChecks {}
}
declare module "@/widgets/effects/EffectData" {
  interface EffectNames extends RefiningEffects {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRefinIng(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RefiningFrame: RefiningFrame;
  }
  interface Popups {
    RefiningGoodsTips: RefiningGoodsTips;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /** After the frame's controls: the first slot, one-key put-in, speed-up, its confirmation, and the first slot's box. */
    [GuideView.Refining]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2 | 3 | 4 | 5 | 6, control: DisplayObject]
      /** The button that raises an anecdote card. */
      | [step: 8, upgradeBtn: DisplayObject];
  }
}

/**
 * The number[] type lets includes accept whatever bag number a template carries.
 */
const FURNACE_BAGS: readonly number[] = [BagType.RoleFurnace, BagType.LandGodFurnace, BagType.EudemonFurnace];

export default defineFeature({
  models: () => ({ refin: RefiningManager.instance }),
  proxies: [RefiningMsgProxy],
  frames: { [UIConst.REFINING]: () => import("./views/RefiningFrame") },
  popups: { RefiningGoodsTips: () => import("./views/RefiningGoodsTips") },
  guides: { [GuideId.Refin]: NoviceNodeRefin },
  register() {
    // The helper is looked up at the time of the call, because openRefinIng is added only further
    // down, by addOpenHelpers.
    const open = () => SwitchHelps.openRefinIng();
    addEffectNames(RefiningEffect);
    addRedPointChecks(refiningChecks);
    addQueueRow(refiningQueueRow);
    addOpenHelpers({ openRefinIng: openHelper({ screen: UIConst.REFINING, switches: [REFINING_SWITCH] }) });
    functionEntries.register(REFINING_SWITCH, open);
    addJump(REFINING_JUMP, open, { openType: REFINING_SWITCH, page: UIConst.REFINING });
    tipRoutes.register("RefiningGoodsTips", {
      // Materials of all three furnaces get this tip, chosen by the bag in their template; without
      // a template the test runs on 0.
      serves: ({ templateInfo }) => FURNACE_BAGS.includes(templateInfo?.nbtype ?? 0),
    });
    // The dot also covers empty slots with materials at hand and a full lottery gauge, while stirs
    // depends on finished slots alone.
    addBarButton("top", {
      type: "refining",
      switches: [REFINING_SWITCH],
      click: open,
      dot: refiningDot,
      stirs: refiningChecks.checkCanGetReward,
      events: REFINING_EVENTS,
    });
  },
  start() {
    // A result names its furnace, and those of the other kinds are left alone here. The prize box
    // goes through the App.aqueue queue instead of being opened directly.
    DispatcherManager.addListener(GEvent.REFININGTREASURE_UPDATE, ({ kind, goods }) => {
      if (kind === FurnaceKind.Role)
        App.aqueue.addAction(RewardMotBoxAction, goods, Language.getString("refining_prize"));
    });
  },
});
