/*
 * Takes a rename from the typed name to the server's answer. `confirm` checks the funds and the
 * name locally, then has the platform check the text; `onChecked` asks before spending currency
 * and sends the request; `onResult` clears the input on success. The OK button is disabled during
 * each wait, so every way out of a wait has to enable it again.
 */
import { App } from "@/core/App";
import { loginMessageSlot } from "@/core/common/CommonMsgProxy";
import { showNotice, showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { PlayerMsgProxy } from "@/core/player/PlayerMsgProxy";
import { roleNameFault } from "@/core/player/roleName";
import { renameCost } from "@/core/player/rules";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Sex } from "@/core/utils/StringConst";
import { type PartsOf, ToggleButtonGroup } from "@/engine";
import { offerRecharge } from "@/widgets/buy/offerRecharge";
import { renameSkin } from "./RenameView.skin";

const ROLE_NAME_SCENE = 1;

const countOf = (tid: number): number => App.goods.getCountByTId(tid);
const isPrice = ({ tid }: GoodsAmount): boolean => tid === Currency.point;

/** Changes the role's name and sex, for a rename card or else for premium currency. */
export class RenameView extends BaseUI<PartsOf<typeof renameSkin>> {
  /**
   * The order fixes the indexes: 0 is male and 1 female, as `initData` relies on.
   */
  private readonly sexes = new ToggleButtonGroup([this.parts.maleBtn, this.parts.femaleBtn]);

  constructor() {
    super("RenameView", renameSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.confirm);
    this.addGevent(GEvent.RENAME_RES_UI, this.onResult);
    this.refreshOn([GEvent.GOODS_UPDATE], this.showCost);
    // An answer that was lost with the link never comes.
    this.refreshOn([QVEvent.GAME_RECONNECTION], () => this.setWaiting(false));
  }

  protected override initData(): void {
    this.sexes.selectedIndex = App.playerVo.sex === Sex.BOY ? 0 : 1;
    // Attached after the first selection, so that opening the view does not fill in the present
    // name.
    this.sexes.on("change", this.offerPresentName, this);
    this.own(() => this.sexes.dispose());
    this.showCost();
  }

  /** Whoever only wants to change the sex need not type the name again. */
  private offerPresentName(): void {
    // Fills only an empty input, so a name already typed survives a change of sex.
    this.parts.nameInput.text ||= App.playerVo.name;
  }

  /** One card is enough, so of cards the player is told how many are left. */
  private showCost(): void {
    const { costLab, costIcon, costTxt } = this.parts;
    const cost = renameCost(countOf);
    costLab.text = Language.getString(isPrice(cost) ? "gameset_cost" : "gameset_cards_held");
    costIcon.goodsTid = cost.tid;
    costTxt.text = `x${isPrice(cost) ? cost.count : countOf(cost.tid)}`;
  }

  private confirm(): void {
    const cost = renameCost(countOf);
    const name = this.parts.nameInput.text.trim();
    const sex = this.parts.maleBtn.selected ? Sex.BOY : Sex.GIRL;
    const fault = roleNameFault(name);
    // Funds come first: a player who cannot pay is offered a recharge even if the name is faulty
    // too.
    if (countOf(cost.tid) < cost.count) {
      offerRecharge("wealthDish03", "moneyType2");
    } else if (fault) {
      showNotice(loginMessageSlot.get()?.(fault) ?? "");
    } else {
      this.setWaiting(true);
      // The sex and the trimmed name are passed along, so edits made during the check do not alter
      // what is sent.
      App.platform.checkContent(ROLE_NAME_SCENE, name, (retCode) => this.onChecked(retCode === 0, sex, name));
    }
  }

  private onChecked(isClean: boolean, sex: number, name: string): void {
    if (this.disposed) return;
    // Worked out anew, since the goods may have changed during the check. A card is spent without
    // asking, while currency needs a confirmation.
    const cost = renameCost(countOf);
    const rename = () => {
      this.setWaiting(true);
      PlayerMsgProxy.sendRename(sex, name);
    };
    // Enabled before the alert opens, so that declining it leaves the button usable. `rename`
    // disables it again until the result or a reconnection.
    this.setWaiting(false);
    if (!isClean) showNotice(Language.getString("gameset_name_refused"));
    else if (isPrice(cost)) Alert.show(Language.getString("gameset37", cost.count), { confirm: rename });
    else rename();
  }

  private onResult(renamed: boolean): void {
    this.setWaiting(false);
    // After a refusal the typed name stays, ready to be corrected.
    if (!renamed) return;
    this.parts.nameInput.text = "";
    this.showCost();
    showTip("gameset_renamed");
  }

  /**
   * Answers can come after the view is closed, when its button must no longer be touched.
   */
  private setWaiting(waiting: boolean): void {
    if (!this.disposed) this.parts.okBtn.enabled = !waiting;
  }
}
