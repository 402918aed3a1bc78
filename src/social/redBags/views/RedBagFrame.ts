import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { ConfigConst } from "@/core/config/ConfigConst";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { type PartsOf, random } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { listFor } from "@/widgets/rows/listFor";
import { type GrabRecord, type OpenedRedBag, RED_BAG_UI_DATA, type RedBagRecord } from "../protocol";
import { RedBagMsgProxy } from "../RedBagMsgProxy";
import { MOST_GRABS } from "../rules";
import { redBagFrameSkin } from "./RedBagFrame.skin";

const TICKER = { width: 470, height: 72 };

/** The open red bags. The chosen one shows who has a share of it, unless the player has yet to grab theirs. */
export class RedBagFrame extends BaseFrame<PartsOf<typeof redBagFrameSkin>> {
  private bagId = 0;
  private opened: OpenedRedBag | undefined;

  constructor(id: string) {
    super(id, redBagFrameSkin);
  }

  override preData(bagId = 0): void {
    this.bagId = bagId;
    if (this.initFinish) this.choose(bagId);
  }

  protected override initView(): void {
    this.parts.recordView.setWH(TICKER.width, TICKER.height);
  }

  protected override initEvent(): void {
    const { bags, grabBtn, thankBtn } = this.parts;
    bags.on("change", () => this.choose(bags.selectedItem?.id));
    this.onTap(grabBtn, () => RedBagMsgProxy.sendOpenRedBag(this.bagId));
    this.onTap(thankBtn, this.thank);
    this.refreshOn([GEvent.RED_BAG_UPDATE], this.relist);
    // A bag is taken back at any second.
    this.addGevent(QVEvent.HEARTBEAT, () => {
      if (bags.items.length !== App.rb.current.length) this.relist();
    });
    this.addGevent(GEvent.RED_BAG_OPEN_UPDATE, (opened) => {
      if (opened.id !== this.bagId) return;
      this.opened = opened;
      this.updateView();
    });
  }

  protected override initData(): void {
    // Others grab shares all the time.
    CommonMsgProxy.getUiData(RED_BAG_UI_DATA);
    this.choose(this.bagId);
  }

  /** The chosen bag may be gone, or be the first to come. */
  private relist(): void {
    if (App.rb.current.some(({ id }) => id === this.bagId)) this.updateView();
    else this.choose();
  }

  private choose(bagId = 0): void {
    const { current } = App.rb;
    // A card in the chat may be of a bag that has been taken back.
    const bag = current.find(({ id }) => id === bagId) ?? current[0];
    this.bagId = bag?.id ?? 0;
    this.opened = undefined;
    // Looking into a bag that can be grabbed would grab it.
    if (bag && !App.rb.canGrab(bag)) RedBagMsgProxy.sendOpenRedBag(bag.id);
    this.updateView();
  }

  private updateView(): void {
    const { bags, recordView, recordGroup, grabs, emptyTip, countTxt, grabBtn, thankBtn } = this.parts;
    const { current, redBagGetDayCount } = App.rb;
    const bag = current.find(({ id }) => id === this.bagId);
    // The player looks for their own share.
    const records = (this.opened?.grabs ?? []).toSorted((a, b) => Number(isOwn(b)) - Number(isOwn(a)));
    bags.items = current;
    bags.selectedIndex = bag ? current.indexOf(bag) : -1;
    listFor(grabs, this.bagId, records);
    const thanks = records.flatMap(thanksLine);
    recordGroup.visible = thanks.length > 0;
    recordView.setData(thanks);
    // Whoever cannot grab looks into the bag, and only the answer tells what has gone from it.
    const isKnown = !bag || App.rb.canGrab(bag) || this.opened !== undefined;
    emptyTip.visible = isKnown && records.length === 0;
    emptyTip.tipMsg = Language.getString(emptyKey(bag));
    countTxt.text = Language.getString("redbag_today", redBagGetDayCount, MOST_GRABS);
    grabBtn.visible = bag !== undefined && App.rb.canGrab(bag);
    thankBtn.visible = this.ownGrab?.thanks === 0;
  }

  private get ownGrab(): GrabRecord | undefined {
    return this.opened?.grabs.find(isOwn);
  }

  /** Sends one of the usual thanks. A second tap would send others, and be refused. */
  private thank(): void {
    this.parts.thankBtn.visible = false;
    const words = App.config.getDataByName(ConfigConst.RED_BAG_RANDOM_TEXT) ?? [];
    const giver = App.rb.redbagInfo.getOneRedBagById(this.bagId)?.uid ?? 0;
    if (words.length > 0) RedBagMsgProxy.sendThankRedBag(this.bagId, random.int(1, words.length), giver);
  }
}

function emptyKey(bag: RedBagRecord | undefined): string {
  if (!bag) return "redbag_none";
  return App.rb.redBagGetDayCount < MOST_GRABS ? "redbag_ready" : "redbag_day_over";
}

const isOwn = ({ playerId }: GrabRecord): boolean => playerId === App.playerVo.uid;

function thanksLine({ name, thanks }: GrabRecord): string[] {
  const words = App.config.getDataByName(ConfigConst.RED_BAG_RANDOM_TEXT)?.[thanks - 1];
  return words ? [Language.getString("redbag_thanks", escapeMarkup(name), words)] : [];
}
