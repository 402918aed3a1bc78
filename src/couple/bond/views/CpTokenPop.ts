import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { escapeMarkup, image, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, heading, ONE_LINE } from "@/widgets/theme";
import { coupleArt } from "../../coupleArt";
import { giftOf } from "../../wall/rules";

const TOKEN = 150;

const tokenSkin = skin("CpTokenPop", () => {
  const tokenImg = image({ width: TOKEN, height: TOKEN });
  const nameTxt = heading(ONE_LINE);
  const coupleTxt = bodyText({ textAlign: "center" });
  const dateTxt = caption({ textAlign: "center" });
  const frameGroup = popGroup("cp_token", row({ justify: "center" }, tokenImg), nameTxt, coupleTxt, dateTxt);
  return { root: frameGroup, parts: { frameGroup, tokenImg, nameTxt, coupleTxt, dateTxt } };
});

/** What sealed the marriage, who, and when. */
export class CpTokenPop extends BasePopFrame<PartsOf<typeof tokenSkin>> {
  constructor() {
    super("CpTokenPop", tokenSkin);
  }

  protected override initData(): void {
    const { tokenImg, nameTxt, coupleTxt, dateTxt } = this.parts;
    const { gift, partnerName, ct } = App.cp.cpInfo;
    tokenImg.source = coupleArt(`gift_${gift}`);
    nameTxt.text = giftOf(gift)?.name ?? "";
    coupleTxt.richText = Language.getString(
      "cp_token_couple",
      escapeMarkup(App.playerVo.name),
      escapeMarkup(partnerName),
    );
    dateTxt.text = Language.getString("cp_token_date", DateUtil.formatDateBySec3(ct / MS_PER_SECOND, true));
  }
}
