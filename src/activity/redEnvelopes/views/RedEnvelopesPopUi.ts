/*
 * Puts the envelopes of all days, the cash view and a help link into one popup. The popup only
 * fills the list; the items and the cash view listen for changes themselves, so there is no
 * refresh here.
 */
import { App } from "@/core/App";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { type PartsOf, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { insetPanel, linkButton, spacing } from "@/widgets/theme";
import { ENVELOPE_DAYS } from "../rules";
import { RedEnvelopesCashView } from "./RedEnvelopesCashView";
import { RedEnvelopesItem } from "./RedEnvelopesItem";

/**
 * Seven envelopes make a row of four and a row of three, which the list centres.
 */
const COLUMNS = 4;

const popSkin = skin("RedEnvelopesPopUi", () => {
  const dayList = tileList({ renderer: RedEnvelopesItem, columns: COLUMNS, gap: spacing.sm, justify: "center" });
  const helpBtn = linkButton("harry9", { alignSelf: "center" });
  const frameGroup = popGroup("envelope_title", insetPanel(dayList), new RedEnvelopesCashView(), helpBtn);
  return { root: frameGroup, parts: { frameGroup, dayList, helpBtn } };
});

/** The seven envelopes of the first week, and what they come to. */
export class RedEnvelopesPopUi extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("RedEnvelopesPopUi", popSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.helpBtn, () => {
      // The end is formatted at the tap and handed over as an argument for the help text.
      const end = DateUtil.formatDateBySec3(App.redEnvelopes.endSecond, true, true);
      void App.ui.showPopup("HelpDescFrame", "RED_ENVELOPES_2", undefined, end);
    });
  }

  protected override initData(): void {
    // The renderer takes an index from 0 and adds 1 to get the day, so day 1 goes in as 0. Both
    // sides must change together.
    this.parts.dayList.items = ENVELOPE_DAYS.map((day) => day - 1);
  }
}
