/*
 * Builds the soul's tabbed screen from a table that ties each tab to its page, its label and its
 * red dot. A dot pairs a check with the events after which its answer may differ, so a check that
 * comes to depend on new state needs the matching event in its list. The switch that gates a tab
 * is looked up by the tab's key when the frame is constructed.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { SoulTab, TAB_SWITCHES } from "../protocol";
import { soulTabChecks } from "../redPoints";
import { BODY_EVENTS, BONE_EVENTS, FORCE_EVENTS, GUIDE_EVENTS, RING_EVENTS } from "../soulEvents";
import { SoulBodyView } from "./body/SoulBodyView";
import { SoulBoneAdvanceView } from "./bones/SoulBoneAdvanceView";
import { SoulSkillView } from "./force/SoulSkillView";
import { guideTabs } from "./guide/guideTabs";
import { SoulView } from "./rings/SoulView";

const TABS: (Tab & { key: SoulTab })[] = [
  {
    key: SoulTab.Rings,
    name: "soulBtn",
    label: "soul_tab_rings",
    // A function rather than a page, so that loading this table creates no views.
    page: () => new SoulView(),
    redDot: { check: soulTabChecks[SoulTab.Rings], events: RING_EVENTS },
  },
  {
    key: SoulTab.Body,
    name: "bodyBtn",
    label: "soul_tab_body",
    page: () => new SoulBodyView(),
    redDot: { check: soulTabChecks[SoulTab.Body], events: BODY_EVENTS },
  },
  {
    key: SoulTab.Skills,
    name: "skillBtn",
    label: "soul_tab_skills",
    // Its dot listens to the ring events as well as the force's, so a fusion or a risen big skill
    // also has it checked again.
    page: () => new SoulSkillView(),
    redDot: { check: soulTabChecks[SoulTab.Skills], events: [...FORCE_EVENTS, ...RING_EVENTS] },
  },
  {
    key: SoulTab.Bones,
    name: "soulBoneBtn",
    label: "soul_tab_bones",
    page: () => new SoulBoneAdvanceView(),
    redDot: { check: soulTabChecks[SoulTab.Bones], events: BONE_EVENTS },
  },
  {
    key: SoulTab.Guide,
    name: "guideBtn",
    label: "soul_tab_guide",
    page: () => new SubTabView("SoulGuidePages", guideTabs),
    redDot: { check: soulTabChecks[SoulTab.Guide], events: GUIDE_EVENTS },
  },
];

/** The soul's screen. It opens with a `SoulTab`. */
export class SoulFrame extends TabFrame {
  constructor(id: string) {
    // Each entry is copied with the shared title and its own switch, which leaves the table itself
    // unchanged.
    super(
      id,
      TABS.map((tab) => ({ ...tab, title: "soul_json.soul_title_png", switchId: TAB_SWITCHES[tab.key] })),
      { background: sceneryName("soul") },
    );
  }
}
