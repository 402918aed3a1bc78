import { App } from "@/core/App";
import { image } from "@/engine";
import type { TabButton } from "@/widgets/frame/TabButton";
import type { Tab } from "@/widgets/kit/Tab";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import { FunnyTopBtn } from "../../frame/views/FunnyTopBtn";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyVo } from "../../model/FunnyVo";
import { SOARING_LISTS } from "../rules";
import { SoaringRank } from "./SoaringRank";

/** The mark of a race across servers, on its tab. */
function crossTab(activity: FunnyVo): TabButton {
  const button = new FunnyTopBtn(activity);
  button.addChild(image("core_json.core_rank_global_png", { left: 0, top: 0, scaleX: 0.6, scaleY: 0.6 }));
  return button;
}

/** The soaring race and the activities round it. It opens with an activity type. */
export class SoaringFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return App.soaring.activities;
  }

  protected override tabOf(activity: FunnyVo): Tab {
    const { type } = activity;
    const list = SOARING_LISTS[type];
    if (!list) return super.tabOf(activity);
    const tab = { ...super.tabOf(activity), page: () => new SoaringRank(list, activity) };
    return type === ActivityType.SoaringCrossRank ? { ...tab, button: () => crossTab(activity) } : tab;
  }
}
