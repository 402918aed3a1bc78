import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { CENTER, column, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, ONE_LINE, redDot, tick } from "@/widgets/theme";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy } from "../../protocol";
import { isVipRewardReady, vipReward } from "../../rules/signIn";

const CELL = 76;

const itemSkin = skin("FindFairyPriItem", () => {
  const goods = plainItem({ width: CELL, height: CELL });
  const takenImg = tick(CENTER);
  const redPoint = redDot();
  const dayLab = caption({ ...ONE_LINE });
  return {
    root: column({ gap: 2, align: "center" }, group({ width: CELL, height: CELL }, goods, takenImg, redPoint), dayLab),
    parts: { goods, takenImg, redPoint, dayLab },
  };
});

/** The reward that a day has for nobles. */
export class FindFairyPriItem extends BaseItemRenderer<number, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
    this.refreshOn([GEvent.FIND_FAIRY, GEvent.VIP_INFO_UPDATE]);
    this.onTap(this, this.tapped);
  }

  protected override dataChanged(day: number): void {
    const { goods, takenImg, redPoint, dayLab } = this.parts;
    const { ff, vip } = App;
    const [amount] = vipReward(day);
    const isTaken = ff.isGetVipSignReward(day);
    goods.set({ data: amount && GoodsInfo.of(amount), gray: isTaken });
    takenImg.visible = isTaken;
    redPoint.visible = ff.getStarGrade(Fairy.SignIn) > 0 && isVipRewardReady(ff.serverInfo, day, vip.svipGrade);
    dayLab.set({
      text: Language.getString("ff_sign_day", day),
      textColor: day <= ff.getSignDay() ? colors.gain : colors.textMuted,
    });
  }

  private tapped(): void {
    const day = this.data ?? 0;
    const [amount] = vipReward(day);
    if (!ensureGained(Fairy.SignIn)) return;
    if (this.parts.redPoint.visible) FindFairyMsgProxy.requestVipSign(day);
    else if (amount) App.goods.showGoodsTips(amount.tid);
  }
}
