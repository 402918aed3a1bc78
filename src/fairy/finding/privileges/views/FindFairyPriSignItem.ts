import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { CENTER, column, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, redDot, tick } from "@/widgets/theme";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy } from "../../protocol";

interface SignDay {
  day: number;
  reward: GoodsAmount[];
}

const CELL = 84;

const rowSkin = skin("FindFairyPriSignItem", () => {
  const goods = plainItem({ width: CELL, height: CELL });
  const takenImg = tick(CENTER);
  const redPoint = redDot();
  const dayLab = caption({ ...ONE_LINE });
  return {
    root: column({ gap: 2, align: "center" }, group({ width: CELL, height: CELL }, goods, takenImg, redPoint), dayLab),
    parts: { goods, takenImg, redPoint, dayLab },
  };
});

/** A day of the track. The next one is signed by a tap. */
export class FindFairyPriSignItem extends BaseItemRenderer<SignDay, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
    this.refreshOn([GEvent.FIND_FAIRY]);
    this.onTap(this, this.tapped);
  }

  protected override dataChanged({ day, reward }: SignDay): void {
    const { goods, takenImg, redPoint, dayLab } = this.parts;
    const [amount] = reward;
    const isTaken = day <= App.ff.getSignDay();
    goods.set({ data: amount && GoodsInfo.of(amount), gray: isTaken });
    takenImg.visible = isTaken;
    redPoint.visible = day === App.ff.getSignDay() + 1 && !App.ff.signToday && App.ff.getStarGrade(Fairy.SignIn) > 0;
    dayLab.text = Language.getString("ff_sign_day", day);
  }

  private tapped(): void {
    const [amount] = this.data?.reward ?? [];
    if (!ensureGained(Fairy.SignIn)) return;
    if (this.parts.redPoint.visible) FindFairyMsgProxy.requestSign();
    else if (amount) App.goods.showGoodsTips(amount.tid);
  }
}
