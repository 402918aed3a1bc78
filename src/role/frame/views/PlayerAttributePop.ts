import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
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

  protected override initEvent(): void {
    this.addGevent(GEvent.PLAYER_ATTR_UPDATE, this.initData);
  }

  protected override initData(): void {
    const lines = AttributeUtil.getAttrArrByTemp4(App.player.playerAttrsInfo);
    this.parts.attrList.items = inPairs(lines.map((line) => Language.getString("role_attribute", ...line)));
  }
}
