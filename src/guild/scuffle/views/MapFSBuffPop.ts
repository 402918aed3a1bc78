/*
 * A small popup with one centred text about a buff, which its opener supplies by key and value.
 */
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText } from "@/widgets/theme";

const buffSkin = skin("MapFSBuffPop", () => {
  const descTxt = bodyText({ textAlign: "center" });
  const frameGroup = popGroup("fs_buff_title", descTxt);
  return { root: frameGroup, parts: { frameGroup, descTxt } };
});

/** What the buff of a fighter or a guild does. */
export class MapFSBuffPop extends BasePopFrame<PartsOf<typeof buffSkin>> {
  constructor() {
    super("MapFSBuffPop", buffSkin);
  }

  /**
   * The popup belongs to the battle, so it closes when the result comes or the scene is left.
   */
  protected override initEvent(): void {
    this.refreshOn([GEvent.MAP_RESULT, GEvent.SCENE_LEAVE], this.dispose);
  }

  /**
   * The opener picks the text, so one popup serves fighters and guilds alike; buff fills the
   * text's placeholder.
   */
  override preData(textKey: string, buff: number): void {
    this.parts.descTxt.richText = Language.getString(textKey, buff);
  }
}
