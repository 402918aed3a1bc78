/*
 * Puts the guild's pages behind tabs in one window. A fixed table tells the tab frame which page a
 * key opens, and for some tabs when a red dot or the tab itself is due. Opening the window asks
 * the server for fresh guild data, and guild news makes the pager look at the table again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { Position } from "../../model/positions";
import { GuildOp } from "../../model/protocol";
import { FamilyTab } from "../FamilyTab";
import { townDot } from "../redPoints";
import { FamilyApplyView } from "./FamilyApplyView";
import { FamilyInfoView } from "./FamilyInfoView";
import { FamilyMainView } from "./FamilyMainView";
import { FamilyMemberView } from "./FamilyMemberView";

/**
 * The page, shown and check entries are functions, so building this table creates no view and
 * reads no guild state.
 */
const TABS: readonly Tab[] = [
  { key: FamilyTab.Town, label: "family_town", page: () => new FamilyMainView(), redDot: townDot },
  { key: FamilyTab.Info, label: "family_info", page: () => new FamilyInfoView() },
  { key: FamilyTab.Members, label: "family_member_tab", page: () => new FamilyMemberView() },
  {
    key: FamilyTab.Applicants,
    name: "applicantsTab",
    label: "family_applicants",
    page: () => new FamilyApplyView(),
    // The position is read at each call, so the answer follows a change of rank.
    shown: () => App.family.holds(Position.Elder),
    redDot: { check: () => RedPointUtils.checkFamilyApplyRedPoint(), events: [GEvent.FAMILY_APPLICANTS] },
  },
];

/** The player's guild: its town, how it stands, its members and those who want to join. */
export class FamilyFrame extends TabFrame {
  constructor(id: string) {
    super(id, TABS, { background: sceneryName("guild") });
  }

  /** A promotion brings a tab, and a demotion takes it. */
  protected override initEvent(): void {
    // Without this the applicants tab would keep the state it had before the rank changed.
    this.refreshOn([GEvent.FAMILY_INFO], () => this.pager.refresh());
  }

  /** The members have grown, and come and gone. */
  protected override initData(): void {
    FamilyMsgProxy.sendFamily(GuildOp.Refresh);
  }
}
