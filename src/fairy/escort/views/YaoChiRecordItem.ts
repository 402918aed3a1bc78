/*
 * Draws one piece of pool news as a line of rich text and answers a tap on it with the person's
 * details.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { escapeMarkup, group, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption } from "@/widgets/theme";
import type { EscortNews } from "../protocol";

const recordSkin = skin("YaoChiRecordItem", () => {
  const infoTxt = caption({ left: 0, right: 0, top: 0 });
  return { root: group({ touchThrough: false, height: 24 }, infoTxt), parts: { infoTxt } };
});

/** What has lately happened on the pool. A tap shows who it was. */
export class YaoChiRecordItem extends BaseItemRenderer<EscortNews, PartsOf<typeof recordSkin>> {
  constructor() {
    super(recordSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      const { uid = 0 } = this.data ?? {};
      // A negative uid has no details to open and gets a tip instead.
      if (uid < 0) showTip("chat123");
      else App.chat.showPlayerInfoByUid(uid);
    });
  }

  protected override dataChanged({ type, name }: EscortNews): void {
    // The type picks the sentence by its key. The name is escaped because the line is rich text,
    // where markup characters in a name would be read as formatting.
    this.parts.infoTxt.richText = Language.getString(`yaochi39_${type}`, escapeMarkup(name));
  }
}
