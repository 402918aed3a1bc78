import type { AwakeNeed } from "@/advance/shared/rules/starRules";
import { CpBeautyAwakePopUI } from "@/advance/shared/views/popups/CpBeautyAwakePopUI";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { qualityColor } from "@/core/goods/qualities";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { cssColor } from "@/widgets/theme";

/** The first item that would stand in for missing spare cards, and how many of it; nothing when none must. */
export function getStarInfo(needs: readonly AwakeNeed[]): GoodsAmount {
  const shortOf = ({ need, stock, substitute }: AwakeNeed) => {
    const spares = stock.filter(({ tid }) => tid !== substitute);
    return need - spares.reduce((total, { count }) => total + count, 0);
  };
  const first = needs.find((each) => each.substitute > 0 && shortOf(each) > 0);
  return first ? { tid: first.substitute, count: shortOf(first) } : { tid: 0, count: 0 };
}

/** Awakens a companion. It asks first when a substitute would have to make up for missing cards. */
export class SkgAwakePopUI extends CpBeautyAwakePopUI {
  protected override confirm(needs: readonly AwakeNeed[], awaken: () => void): void {
    const { tid, count } = getStarInfo(needs);
    if (count === 0) {
      awaken();
      return;
    }
    const { qua = 0, name = "" } = TemplateManager.getGoodsTempsById(tid) ?? {};
    const question = Language.getString("skgm_awake_substitute", cssColor(qualityColor(qua)), name, count);
    Alert.showFn(question, { cost: { id: tid, count }, confirm: awaken });
  }
}
