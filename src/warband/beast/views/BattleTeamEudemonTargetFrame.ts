/*
 * Builds a frame with two tabs out of the list `TABS`: the packs of the beast's line, and the
 * rewards of its grades. Each tab brings its page and a red dot, with the check behind the dot and
 * the events that repeat it. The frame itself keeps no state.
 */
import { GEvent } from "@/core/events/GEvent";
import { EUDEMON_LINE, TARGET_BANNERS } from "@/shop/target/targetPacks";
import { ModelTargetView } from "@/shop/target/views/ModelTargetView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { BandSwitch } from "../../model/rules";
import { beastChecks } from "../redPoints";
import { ModelEudemonTargetView } from "./ModelEudemonTargetView";

/**
 * The pages are given as functions, so loading this list builds no view; a page comes into being
 * when its function is called.
 */
const TABS: readonly Tab[] = [
  {
    key: EUDEMON_LINE,
    label: "mt_tab",
    title: "mt_title",
    page: () => new ModelTargetView(),
    params: [EUDEMON_LINE, TARGET_BANNERS[EUDEMON_LINE]],
    switchId: BandSwitch.BeastPacks,
    redDot: {
      check: beastChecks.checkModelTargetRedOfEudemon,
      events: [GEvent.BT_EUDEMON_INFO, GEvent.GOODPACKAGE_UPDATE, GEvent.GOODS_UPDATE, GEvent.POINT_CHANGE],
    },
  },
  {
    key: 2,
    label: "band_grade_rewards",
    page: () => new ModelEudemonTargetView(),
    redDot: { check: beastChecks.checkGradeGetRedOfEudemon, events: [GEvent.BT_EUDEMON_INFO] },
  },
];

/** What the growth of the guardian beast brings: packs, and a reward for each grade. */
export class BattleTeamEudemonTargetFrame extends TabFrame {
  constructor(id: string) {
    super(id, TABS, { background: sceneryName("band_lair") });
  }
}
