/*
 * Defines the sample frames of the gallery: three tabbed ones that differ in their tab tables and
 * frame kind, and one that makes its own toggle buttons and swaps its view by hand. The tabbed
 * frames only hand a table to their base class, and each page in a table is a factory, not a
 * finished view. Several tabs share the same two red dots, which read the goods held and the goals
 * claimed at the time of the check.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { SwitchId } from "@/core/switches/SwitchId";
import { CENTER, FILL, group } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { BaseBlueFrame } from "@/widgets/frame/BaseBlueFrame";
import { FrameTabEffect } from "@/widgets/frame/FrameTabEffect";
import { FrameEffectGroup, FrameTreasureGroup } from "@/widgets/frame/frameVariants";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { sampleArt } from "../samples";
import { SAMPLE_HERB } from "./sampleIds";
import { goalsDot, goalsPage, growthPage } from "./samplePages";

/**
 * The answer depends on the goods held, so the dot names the event that tells of a change in them.
 */
const holdsHerbs: RedDot = { check: () => App.goods.getCountByTId(SAMPLE_HERB) > 0, events: [GEvent.GOODS_UPDATE] };

const BONDS: Tab[] = [
  { key: 0, label: "gallery_goals", page: goalsPage, redDot: goalsDot },
  { key: 1, label: "gallery_growth", page: growthPage, redDot: holdsHerbs },
];

const TABS: Tab[] = [
  { key: 0, label: "gallery_growth", title: "gallery_mount", page: growthPage, redDot: holdsHerbs },
  { key: 1, label: "gallery_goals", page: goalsPage, switchId: SwitchId.LocalChatChapter, redDot: goalsDot },
  {
    key: 2,
    label: "gallery_bonds",
    // A factory, so each call makes a new sub-view. The dot of this tab joins the two dots found
    // inside it, so a hint in either sub-tab also shows out here.
    page: () => new SubTabView("SampleBonds", BONDS),
    redDot: anyDot(goalsDot, holdsHerbs),
  },
  { key: 3, label: "gallery_market", page: goalsPage, switchId: SwitchId.GlobalChatChapter, teaser: true },
];

export class SampleTabFrame extends TabFrame {
  constructor(id: string) {
    super(id, TABS);
  }
}

const glowPage = () => group(FILL, group(CENTER, new FrameTabEffect().set({ source: EffectData.js_guang })));

/**
 * Day 6 alone has the growth page and a red dot; the other six days show the glow.
 */
const DAYS: Tab[] = [1, 2, 3, 4, 5, 6, 7].map((day) => ({
  key: day,
  label: `gallery_day_${day}`,
  ...(day === 6 ? { page: growthPage, redDot: holdsHerbs } : { page: glowPage }),
}));

/** Too many tabs for one row; a further one is registered from outside. */
export class SampleHubFrame extends TabFrame {
  constructor(id: string) {
    super(id, DAYS, { kind: FrameEffectGroup });
  }
}

/** Without money, and with as many tabs as fit without scrolling. */
export class SampleVaultFrame extends TabFrame {
  constructor(id: string) {
    // Takes days 1 to 5, which leaves out the dotted day 6. Each tab is copied, so `DAYS` stays as
    // it is for the hub frame.
    const tabs = DAYS.slice(0, 5).map((tab) => ({ ...tab, page: glowPage }));
    super(id, tabs, { kind: FrameTreasureGroup });
  }
}

export class SamplePictureFrame extends BaseBlueFrame {
  protected override initBtnList(): void {
    for (const art of ["trophy", "gift", "forge"] as const) this.createToggleButton(sampleArt(art), sampleArt(art));
  }

  protected override initData(): void {
    this.btnGroup.selectedIndex = 0;
  }

  /**
   * The index counts from 0 and the title from 1, so index 2 gives the title 坐骑 3.
   */
  protected override __selectedHandler(): void {
    this.title = `坐骑 ${this.btnGroup.selectedIndex + 1}`;
    // The old view has to be disposed while `currView` still refers to it, as the next line
    // overwrites the reference. The first selection finds no view yet.
    this.currView?.dispose();
    this.currView = this.addChild(growthPage());
  }
}
