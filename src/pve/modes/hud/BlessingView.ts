/*
 * Shows a buy button as long as the campaign's model lists a buff on sale that has not been
 * bought. A tap opens a question with the price and the effect, consent sends the purchase, and
 * the sale and purchase events bring the button up to date.
 */
import { MapMsgProxy } from "@/battle/maps/MapMsgProxy";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, skin } from "@/engine";
import { smallPrimaryButton } from "@/widgets/theme";
import { blessingsOn } from "../blessings";
import type { MapPanel } from "../boss/BossMapObiter";

const blessingSkin = skin("BlessingView", () => {
  const buyBtn = smallPrimaryButton("map_blessing");
  return { root: group({ left: 12, top: 330 }, buyBtn), parts: { buyBtn } };
});

/** Offers what the map sells for the present fight, one blessing after another. */
export class BlessingView extends BaseUI<PartsOf<typeof blessingSkin>> implements MapPanel {
  /**
   * Takes back the question that was opened last; undefined until one has been asked.
   */
  private withdraw: (() => void) | undefined;

  constructor() {
    super("BlessingView", blessingSkin);
    App.layer.addToLayer(this, Layer.Bars);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.buyBtn, () => this.ask());
    this.refreshOn([GEvent.MAP_BUFFS_ON_SALE, GEvent.MAP_BUFF_BOUGHT], this.updateView);
    // The fight's result takes an open question away, as the offer is for the present fight.
    this.addGevent(GEvent.MAP_RESULT, () => this.withdraw?.());
    this.own(() => this.withdraw?.());
  }

  protected override initData(): void {
    this.updateView();
  }

  /**
   * The order of the sale decides: with 7 and 9 on sale and 7 bought, 9 is offered.
   */
  private get offered(): number | undefined {
    const { mapBuffs, boughtMapBuffs } = App.campaign;
    return mapBuffs.find((buff) => !boughtMapBuffs.includes(buff));
  }

  private updateView(): void {
    this.parts.buyBtn.visible = this.offered !== undefined;
  }

  private ask(): void {
    const { offered } = this;
    // The price comes from the scene's own list. A buff that is not in it, or has no price, leads
    // to no question.
    const [buff, price] = blessingsOn(App.scene.sceneType).find(([id]) => id === offered) ?? [];
    if (!buff || !price) return;
    const words = TemplateManager.getBuffTempById(buff)?.desc ?? "";
    // The points are checked on consent, since they may change while the question is open.
    const confirm = () => {
      if (App.goods.checkCostEnough(Currency.point, price)) MapMsgProxy.buyBuff(buff);
      else showTip("public017");
    };
    this.withdraw = Alert.offer(Language.getString("map_blessing_ask", price, words), { confirm });
  }
}
