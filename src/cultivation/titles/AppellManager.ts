import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { AppellTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { currencyField } from "@/core/goods/currencies";
import { LoadingConst } from "@/core/host/LoadingConst";
import { offersMayCall } from "@/core/redpoint/offersMayCall";
import { groupBy } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { isTopGrade } from "@/items/tips/goods/titleUse";
import { activationCost, isTitleGoods } from "./rules";

/** The player's titles (`App.appell`). Their states stand in the rows of the title table. */
export class AppellManager {
  /** The power that all of them give. */
  totalCap = 0;
  private byType: Readonly<Record<number, AppellTemp[]>> | undefined;

  static get instance(): AppellManager {
    return singleton(AppellManager);
  }

  getAllAppellTempByType(type: number): readonly AppellTemp[] {
    this.byType ??= groupBy(
      TemplateManager.getRows("appelltemp").filter((title) => title.type),
      ({ type = 0 }) => type,
    );
    return this.byType[type] ?? [];
  }

  /** A hidden title, and one of another zone, is listed only for whoever holds its goods. */
  checkIsShow(title: AppellTemp | undefined): boolean {
    if (!title) return false;
    const isOfZone = !title.spname || title.spname === LoadingConst.ZONE_KEY;
    if (isOfZone && (title.isact || !title.ishide)) return true;
    const cost = activationCost(title);
    return isTitleGoods(cost) && App.goods.getCountByTId(cost?.tid ?? 0) > 0;
  }

  isReached({ actcontype }: AppellTemp): boolean {
    return !actcontype || PrivilegeHelp.isReach(actcontype);
  }

  canActivate(title: AppellTemp): boolean {
    const cost = activationCost(title);
    return !title.isact && this.isReached(title) && (!cost || App.goods.checkCostEnough(cost.tid, cost.count));
  }

  /** Whether a title calls the player, as one for a currency does on its own page. */
  isDue(title: AppellTemp): boolean {
    return this.canActivate(title) && (offersMayCall() || !currencyField(activationCost(title)?.tid ?? 0));
  }

  canUpgrade(title: AppellTemp): boolean {
    return Boolean(title.isact && title.p4) && !isTopGrade(title) && App.goods.getCountByTId(title.p4 ?? 0) > 0;
  }
}
