import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { SwitchId } from "@/core/switches/SwitchId";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { RedDot, Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { SAMPLE_HERB } from "./sampleIds";
import { goalsPage, growthPage } from "./samplePages";

const holdsHerbs: RedDot = { check: () => App.goods.getCountByTId(SAMPLE_HERB) > 0, events: [GEvent.GOODS_UPDATE] };

const BONDS: Tab[] = [
  { key: 0, label: "gallery_goals", page: goalsPage },
  { key: 1, label: "gallery_growth", page: growthPage, redDot: holdsHerbs },
];

const TABS: Tab[] = [
  { key: 0, label: "gallery_growth", title: "gallery_mount", page: growthPage, redDot: holdsHerbs },
  { key: 1, label: "gallery_goals", page: goalsPage, switchId: SwitchId.LocalChatChapter },
  { key: 2, label: "gallery_bonds", page: () => new SubTabView("SampleBonds", BONDS) },
  { key: 3, label: "gallery_market", page: goalsPage, switchId: SwitchId.GlobalChatChapter, teaser: true },
];

export class SampleTabFrame extends TabFrame {
  constructor(id: string) {
    super(id, TABS);
  }
}

const DAYS = [1, 2, 3, 4, 5, 6, 7];

/** Too many tabs for one row; a further one is registered from outside. */
export class SampleHubFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      DAYS.map((day) => ({
        key: day,
        label: `gallery_day_${day}`,
        page: goalsPage,
        redDot: day === 6 ? holdsHerbs : undefined,
      })),
    );
  }
}
