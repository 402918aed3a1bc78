import { GEvent } from "@/core/events/GEvent";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { altarChecks } from "../redPoints";
import { SectAltarView } from "./SectAltarView";

export class SectAltarFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: altarChecks.CheckSectAltarRP, events: [GEvent.SECT_ALTAR_INFO, GEvent.GOODS_UPDATE] };
    super(id, [{ key: 0, label: "family_altar", page: () => new SectAltarView(), redDot }], {
      background: sceneryName("guild_altar"),
    });
  }
}
