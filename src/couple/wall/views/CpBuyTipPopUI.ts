import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { ShopSwitch, ShopTab } from "@/shop/frame/protocol";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, primaryButton, secondaryButton } from "@/widgets/theme";
import { closeWithMarriage } from "../../frame/closeWithMarriage";
import { MarriageManager } from "../../packs/MarriageManager";
import { Wall } from "../protocol";
import { BETROTHAL_TOKEN } from "../rules";

const buyTipSkin = skin("CpBuyTipPopUI", () => {
  const marryBtn = secondaryButton("cp164");
  const goBtn = primaryButton("cp163");
  const frameGroup = popGroup("cp165", bodyText("cp166", { textAlign: "center" }), footer(marryBtn, goBtn));
  return { root: frameGroup, parts: { frameGroup, marryBtn, goBtn } };
});

/** Shows a single player the two ways to a partner: to write a post, and to get what a wedding takes. */
export class CpBuyTipPopUI extends BasePopFrame<PartsOf<typeof buyTipSkin>> {
  constructor() {
    super("CpBuyTipPopUI", buyTipSkin);
  }

  protected override initData(): void {
    const { marryBtn, goBtn } = this.parts;
    closeWithMarriage(this);
    if (App.cp.hasPost) goBtn.label = Language.getString("cp_own_post");
    this.onTap(goBtn, this.goToPost);
    this.onTap(marryBtn, this.marry);
    App.guide.execute(GuideView.CoupleWall, 1, goBtn);
  }

  /** Whoever has written one already can only look after it. */
  private goToPost(): void {
    if (App.cp.hasPost) SwitchHelps.openCpWall(App.cp.crossState ? Wall.Cross : Wall.Local);
    else void App.ui.showPopupByName("CpReleaseInfoFrame", [], UIConst.NEW_CP_WALL);
    this.dispose();
  }

  /** Whoever has had a pack finds single tokens among the nobles' goods, and until these are open, the other packs. */
  private marry(): void {
    const { packs } = MarriageManager.instance;
    const hasBought = packs.some(({ tid }) => MarriageManager.instance.checkPackStatus(tid));
    if (App.goods.getCountByTId(BETROTHAL_TOKEN) > 0) SwitchHelps.openCpWall();
    else if (packs.length === 0) return;
    else if (hasBought && isopen(ShopSwitch.Svip, false)) SwitchHelps.openShopFrame(ShopTab.Svip);
    else SwitchHelps.openMarriage();
    this.dispose();
  }
}
