/*
 * Adds the bars to the stage one by one in the order of `BARS`, and on start sets the reward
 * notices going and has the player greeted at SEND_OVER.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { greetPlayer } from "../loginPopups";
import { RewardsGoodsBar } from "../notices/RewardsGoodsBar";
import { BottomToolsBar } from "./BottomToolsBar";
import { ChatToolsBar } from "./ChatToolsBar";
import { EmailToolBar } from "./EmailToolBar";
import { FairyWealfBar } from "./FairyWealfBar";
import { HeaderSlots } from "./HeaderSlots";
import { LeftToolBar } from "./LeftToolBar";
import { MainToolBar } from "./MainToolBar";
import { RightToolsBar } from "./RightToolsBar";
import { TopToolsBar } from "./TopToolsBar";

/** From the back to the front. */
const BARS = [
  HeaderSlots,
  TopToolsBar,
  ChatToolsBar,
  BottomToolsBar,
  LeftToolBar,
  RightToolsBar,
  FairyWealfBar,
  EmailToolBar,
  MainToolBar,
];

/** All that holds buttons. They lead to later features, and so come with them. */
export default defineFeature({
  steps: {
    *bars() {
      // Each `instance` is asked for only when its turn comes, and the yield after each bar lets
      // whoever runs the step pause between two of them.
      for (const bar of BARS) yield App.ui.addBar(bar.instance);
    },
  },
  start() {
    RewardsGoodsBar.instance.start();
    DispatcherManager.addListener(GEvent.SEND_OVER, greetPlayer);
  },
});
