import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { skipDict } from "@/core/links/addJump";
import { chargeGateSlot } from "@/core/player/charging";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { spacing } from "@/widgets/theme";
import type { UpCapRow } from "../UpCapGroup";
import { UpCapItem } from "./UpCapItem";

const upCapSkin = skin("UpCapPop", () => {
  const groups = column({ gap: spacing.sm });
  const frameGroup = popGroup("upcap3", scroller({ height: 600 }, groups));
  return { root: frameGroup, parts: { frameGroup, groups } };
});

/** The one way that leads to paying is no way where that is not allowed, nor is a place that has nothing left to give. */
function isOffered({ optype, jumpid = 0 }: UpCapRow): boolean {
  if (optype === 0 && !chargeGateSlot.get()?.isOpen()) return false;
  return skipDict.find(jumpid)?.isThere?.() ?? true;
}

/** The ways to more power, in groups of which one is unfolded at a time. A closed one says what it waits for. */
export class UpCapPop extends BasePopFrame<PartsOf<typeof upCapSkin>> {
  constructor() {
    super("UpCapPop", upCapSkin);
    App.tool.initUpCapListStatus();
    this.own(() => App.tool.initUpCapListStatus());
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.CLOSE_UPCAPPOP, this.dispose);
  }

  protected override initData(): void {
    for (const [index, group] of StaticData.UPCAP_CONFIGDATA.entries()) {
      this.parts.groups.addChild(new UpCapItem({ ...group, list: group.list.filter(isOffered) }, index));
    }
  }
}
