import { SkillToolView } from "@/battle/skills/bar/SkillToolView";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { dropLabelSlot } from "@/core/goods/GoodsManager";
import { BigSkillBar } from "./bars/BigSkillBar";
import { BottomToolsBar } from "./bars/BottomToolsBar";
import { ChatToolsBar } from "./bars/ChatToolsBar";
import { EmailToolBar } from "./bars/EmailToolBar";
import { FairyWealfBar } from "./bars/FairyWealfBar";
import { LeftToolBar } from "./bars/LeftToolBar";
import { MainToolBar } from "./bars/MainToolBar";
import { RightToolsBar } from "./bars/RightToolsBar";
import { TopToolsBar } from "./bars/TopToolsBar";
import { greetPlayer } from "./loginPopups";
import { GoodsGains } from "./notices/GoodsGains";
import { RewardsGoodsBar } from "./notices/RewardsGoodsBar";
import { TipPopManager } from "./notices/TipPopManager";
import { ResourcesBar } from "./resources/ResourcesBar";

/** From the back to the front. */
const BARS = [
  ResourcesBar,
  TopToolsBar,
  ChatToolsBar,
  BottomToolsBar,
  LeftToolBar,
  RightToolsBar,
  FairyWealfBar,
  EmailToolBar,
  MainToolBar,
];

export default defineFeature({
  register() {
    dropLabelSlot.fill((gain) => GoodsGains.instance.show(gain));
  },
  steps: {
    *bars() {
      for (const bar of BARS) yield App.ui.addBar(bar.instance);
      SkillToolView.instance.addTapSkills(BigSkillBar.instance);
    },
  },
  start() {
    RewardsGoodsBar.instance.start();
    TipPopManager.instance.start();
    DispatcherManager.addListener(GEvent.SEND_OVER, greetPlayer);
  },
});
