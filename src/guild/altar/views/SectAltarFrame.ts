import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { altarDot } from "../redPoints";
import { SectAltarView } from "./SectAltarView";

/** The guild's altar. The palace's treasury has a tab here too. */
export class SectAltarFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "family_altar", page: () => new SectAltarView(), redDot: altarDot }], {
      background: sceneryName("guild_altar"),
    });
  }
}
