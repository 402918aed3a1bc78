/*
 * Shows the player's attributes in a scrolling pop-up. The record from App.player has its two
 * durations converted, becomes lines of text, and is then paired into rows for the list. An
 * attribute update runs the same path again, so the open pop-up follows the player.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { insetPanel } from "@/widgets/theme";
import { inPairs, PlayerAttributItem } from "./PlayerAttributItem";

const attributesSkin = skin("PlayerAttributePop", () => {
  const attrList = list({ renderer: PlayerAttributItem });
  const frameGroup = popGroup("role_attributes", insetPanel(scroller({ maxHeight: 480 }, attrList)));
  return { root: frameGroup, parts: { frameGroup, attrList } };
});

/** All of the character's attributes. */
export class PlayerAttributePop extends BasePopFrame<PartsOf<typeof attributesSkin>> {
  constructor() {
    super("PlayerAttributePop", attributesSkin);
  }

  /**
   * The whole list is rebuilt on an update, as initData holds no state between runs.
   */
  protected override initEvent(): void {
    this.addGevent(GEvent.PLAYER_ATTR_UPDATE, this.initData);
  }

  protected override initData(): void {
    const { playerAttrsInfo: attrs } = App.player;
    // By their names, these two count seconds.
    const inSeconds = {
      lsummon_time: attrs.lsummon_time / MS_PER_SECOND,
      ssummon_time: attrs.ssummon_time / MS_PER_SECOND,
    };
    // The converted values are spread last so that they replace the raw ones. Spreading into a new
    // object leaves the player's own record in milliseconds, or each refresh would divide it
    // again.
    const lines = AttributeUtil.getAttrArrByTemp4({ ...attrs, ...inSeconds });
    this.parts.attrList.items = inPairs(lines.map((line) => Language.getString("role_attribute", ...line)));
  }
}
