import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { spacing } from "@/widgets/theme";
import { UpCapItem } from "./UpCapItem";

const upCapSkin = skin("UpCapPop", () => {
  const groups = column({ gap: spacing.sm });
  const frameGroup = popGroup("upcap3", scroller({ height: 600 }, groups));
  return { root: frameGroup, parts: { frameGroup, groups } };
});

/** The ways to more power, in groups of which one is open at a time. */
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
      this.parts.groups.addChild(new UpCapItem(group, index));
    }
  }
}
