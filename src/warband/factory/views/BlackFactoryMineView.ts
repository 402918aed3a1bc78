/*
 * Lists the galleries, with the player's own among them, and lets him collect what they have
 * yielded. Requests go out when the page is shown, on collecting, and at intervals on the
 * heartbeat; BLACK_FACTORY_UPDATE then redraws the rows and the amount from App.blf. The flying
 * icons are only for show and do not touch that amount.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, escapeMarkup, FILL, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { ageText } from "@/pvp/shared/ageText";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { flyGoods } from "@/widgets/flying/GoodsFlight";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  bodyText,
  footer,
  helpButton,
  panel,
  primaryButton,
  secondaryButton,
  smallQuietButton,
  spacing,
} from "@/widgets/theme";
import { BlackFactoryMsgProxy } from "../BlackFactoryMsgProxy";
import { FACTORY_PRODUCT } from "../protocol";
import { FACTORY_EVENTS, factoryChecks } from "../redPoints";
import { BlackFactoryMinerItem } from "./BlackFactoryMinerItem";

/** How many icons stand for what has come out of a gallery. */
const FLYING = 4;
/** How often the page asks what the miners have brought up meanwhile, in beats of the clock. */
const ASKS_EVERY = 60;

const mineSkin = skin("BlackFactoryMineView", () => {
  const miners = list({ renderer: BlackFactoryMinerItem, gap: spacing.xs });
  const productTxt = bodyText({ flex: 1 });
  const logBtn = smallQuietButton("btf_book");
  const helpBtn = helpButton();
  const shopBtn = secondaryButton("btf_shop");
  const getBtn = primaryButton("btf_collect");
  const root = column(
    { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
    panel(row({ gap: spacing.sm }, smallIcon({ goodsTid: FACTORY_PRODUCT }), productTxt, logBtn, helpBtn)),
    group({ flex: 1, alignSelf: "stretch" }, scroller(FILL, miners)),
    footer(shopBtn, getBtn),
  );
  return { root, parts: { miners, productTxt, logBtn, helpBtn, shopBtn, getBtn } };
});

/** What each miner who has left brought up, and how he left. */
function showBook(): void {
  // The name is escaped because the log renders rich text. The ending picks the wording by its
  // key, so an end of 2 reads btf_ended_2, and every possible ending needs a text of its own.
  const lines = App.blf.originInfo.book.map(({ name, end, product, time }) => {
    const age = Language.getString("btf_74", ageText(App.clock.serverSecond - time));
    return Language.getString(`btf_ended_${end}`, escapeMarkup(name), product) + age;
  });
  void App.ui.showPopup("BlackFactoryLogPop", lines, Language.getString("btf_book_title"));
}

/** The galleries, and what has come out of the player's own. */
export class BlackFactoryMineView extends BaseUI<PartsOf<typeof mineSkin>> {
  /**
   * Counts on while the page is hidden and is never reset, so the first request after a return may
   * come sooner than a full interval.
   */
  private beats = 0;

  constructor() {
    super("BlackFactoryMineView", mineSkin);
  }

  pageShown(): void {
    BlackFactoryMsgProxy.reqTeamInfo();
  }

  protected override initEvent(): void {
    const { logBtn, helpBtn, shopBtn, getBtn } = this.parts;
    this.onTap(getBtn, this.collect);
    this.onTap(shopBtn, () => SwitchHelps.openExchangeShop(ExchangeTab.Factory));
    this.onTap(logBtn, showBook);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "BLACK_FACTORY"));
    // The same condition, ac above 0, enables the button in updateView, so dot and button agree.
    bindRedPoint(getBtn, factoryChecks.checkBlfProductRed, FACTORY_EVENTS);
    this.refreshOn([GEvent.BLACK_FACTORY_UPDATE], this.updateView);
    this.refreshOn([QVEvent.HEARTBEAT], this.beat);
  }

  protected override initData(): void {
    this.updateView();
  }

  /** The product goes from the galleries to where it can be spent. Its miners may have left meanwhile. */
  private collect(): void {
    const { miners, productTxt, shopBtn } = this.parts;
    BlackFactoryMsgProxy.sendRecieveProduct();
    // Rows that are empty or belong to others have no ownDig, and the empty array drops them from
    // the result.
    const digs = miners.rows.flatMap(({ ownDig }) => ownDig ?? []);
    // Two working galleries send off two flights, 8 icons in all. With none left the product may
    // still be there, so a single flight of 4 starts from its text.
    for (const from of digs.length > 0 ? digs : [productTxt]) {
      flyGoods(this, Array(FLYING).fill({ tid: FACTORY_PRODUCT, count: 1 }), from, shopBtn);
    }
  }

  private updateView(): void {
    const { miners, productTxt, getBtn } = this.parts;
    const { blf } = App;
    const { tbwsl, ac } = blf.originInfo;
    // The rows tell the player's own galleries by their index alone, so insertSelfSlaves has to
    // put those first. The others are wrapped as places to share one shape with galleries that may
    // be empty.
    miners.items = blf.insertSelfSlaves(
      tbwsl.map((vo) => ({ vo })),
      blf.self,
    );
    productTxt.text = Language.getString("btf_product", ac);
    getBtn.enabled = ac > 0;
  }

  private beat(): void {
    this.beats++;
    // Asks at beats 60, 120 and so on. If the page is hidden at beat 60, that request is dropped,
    // not made up for, and the next chance is beat 120.
    if (this.beats % ASKS_EVERY === 0 && this.visible) BlackFactoryMsgProxy.reqTeamInfo();
  }
}
