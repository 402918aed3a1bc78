import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { isopen } from "@/core/switches/switchTests";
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

function isOpenWay({ optype, jumpid }: UpCapRow): boolean {
  return (!optype || isopen(optype, false)) && (!jumpid || TaskHelp.isOpen(jumpid));
}

/** The ways to more power that are open to the player, in groups of which one is unfolded at a time. */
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
    const groups = StaticData.UPCAP_CONFIGDATA.map((group) => ({ ...group, list: group.list.filter(isOpenWay) }));
    for (const [index, group] of groups.filter(({ list }) => list.length > 0).entries()) {
      this.parts.groups.addChild(new UpCapItem(group, index));
    }
  }
}
