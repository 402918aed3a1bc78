/*
 * Shows up to two groups of log entries, newest first, and lets the player go from an entry to the
 * mode it concerns. App.blf supplies the entries. updateView hands them to an outer list, whose
 * renderer passes each array on to an inner list of rows. CATCH_LOG_UPDATE redraws the whole. A
 * row closes the popup without knowing it, by dispatching CLOSE_POP, which the popup listens for.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS } from "@/core/time/units";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, escapeMarkup, group, list, type PartsOf, scroller, skin } from "@/engine";
import { Fairy, FairySwitch, fairyJump } from "@/fairy/finding/protocol";
import { ageText } from "@/pvp/shared/ageText";
import { personHead } from "@/social/people/personHead";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import {
  bodyText,
  footer,
  heading,
  ONE_LINE,
  quietButton,
  rowPlate,
  sectionHeading,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { BandSwitch } from "../../model/rules";
import { type CatchLogEntry, LogType } from "../protocol";

/**
 * An entry carries the time it expires, not the time it happened. This span leads back from one to
 * the other, so it must equal the lifetime that expiration was set with.
 */
const KEPT_SECONDS = 7 * DAY_SECONDS;
/**
 * A fixed height gives the scroller, which is pinned to all four sides, a box to scroll in.
 */
const HEIGHT = 480;

const itemSkin = skin("CatchLogItem", () => {
  const head = personHead({ size: 52 });
  const infoTxt = bodyText({ flex: 1 });
  const goBtn = smallPrimaryButton("dsa_go");
  const root = rowPlate({ gap: spacing.sm, padding: spacing.sm }, head, infoTxt, goBtn);
  return { root, parts: { head, infoTxt, goBtn } };
});

/** Only a band's members may enter the factory. Whoever is caught without one calls for help from outside. */
function turnAway(): void {
  showTip("btf_69");
  // The tip is shown to everyone turned away, the call for help only to a player who is caught.
  if (App.blf.isCaught) void App.ui.showPopup("BlackFactoryRescuePop");
}

/** Leads to the mode that an entry is about, or says why it can't. */
function goTo(type: number): void {
  // The switch is tested first and the harmony check second, each with its own tip. The jump
  // happens only when both pass.
  if (type === LogType.Puppets) {
    if (!isopen(FairySwitch.Main, false)) showTip("btf_66");
    else if (!SwitchHelps.checkHarmonyOpen()) showTip("btf_67");
    else TaskHelp.skip(fairyJump(Fairy.DirtRebirth));
  } else if (isopen(BandSwitch.Band) && !App.bt.isJoin) turnAway();
  else if (isopen(BandSwitch.Band, false)) SwitchHelps.openBlackFactoryCatch();
  // Every branch ends here, so the log closes even when the player got no more than a tip.
  DispatcherManager.dispatch(GEvent.CLOSE_POP);
}

class CatchLogItem extends BaseItemRenderer<CatchLogEntry, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    // The entry is read at the moment of the tap, so a row that has been given other data leads to
    // the right mode. A row without data does nothing.
    this.onTap(this.parts.goBtn, () => this.data && goTo(this.data.type));
  }

  protected override dataChanged(entry: CatchLogEntry): void {
    const { head, infoTxt } = this.parts;
    const name = escapeMarkup(entry.name);
    // With an expiration of 1,000,000 the event lies 604,800 seconds earlier, at 395,200. At
    // server second 398,800 its age is 3,600 seconds, an hour.
    const age = ageText(App.clock.serverSecond - (entry.expiration - KEPT_SECONDS));
    // The entry itself serves as the player, so it has to carry what the head needs to draw one.
    head.player = entry;
    // The name is passed twice, as two arguments, and the age follows as a text of its own. Both
    // pieces are rich text, which is why the name was escaped above.
    infoTxt.richText = Language.getString(`btf_72_${entry.lt}`, name, name) + Language.getString("btf_74", age);
  }
}

const groupSkin = skin("CatchLogGroupItem", () => {
  const headingTxt = heading(ONE_LINE);
  const entries = list({ renderer: CatchLogItem, gap: spacing.xs });
  return { root: column({ gap: spacing.sm }, sectionHeading(headingTxt), entries), parts: { headingTxt, entries } };
});

class CatchLogGroupItem extends BaseItemRenderer<CatchLogEntry[], PartsOf<typeof groupSkin>> {
  constructor() {
    super(groupSkin);
  }

  protected override dataChanged(entries: CatchLogEntry[]): void {
    // The heading goes by the first entry alone, so an array must not mix puppets with other
    // types. An empty one would get btf_71, but updateView drops empty groups beforehand.
    const [first] = entries;
    this.parts.headingTxt.text = Language.getString(first?.type === LogType.Puppets ? "btf_70" : "btf_71");
    this.parts.entries.items = entries;
  }
}

const popSkin = skin("CatchLogPop", () => {
  const groups = list({ renderer: CatchLogGroupItem, gap: spacing.md });
  const tipView = emptyListTip();
  const deleteBtn = quietButton("email3");
  const frameGroup = popGroup(
    "btf_73",
    group({ height: HEIGHT }, scroller(groups).set({ left: 0, right: 0, top: 0, bottom: 0 }), tipView),
    footer(deleteBtn),
  );
  return { root: frameGroup, parts: { frameGroup, groups, tipView, deleteBtn } };
});

/** Who has lately caught or freed somebody. */
export class CatchLogPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("CatchLogPop", popSkin);
  }

  protected override initEvent(): void {
    // The rows stay as they are until CATCH_LOG_UPDATE comes in.
    this.onTap(this.parts.deleteBtn, () => App.blf.clearCathLogInfo());
    this.refreshOn([GEvent.CATCH_LOG_UPDATE], this.updateView);
    this.addGevent(GEvent.CLOSE_POP, () => this.dispose());
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { groups, tipView, deleteBtn } = this.parts;
    // The order here is the order on screen. Empty logs are left out, so no heading stands above
    // nothing.
    const filled = [App.blf.getHtzsLogInfo(), App.blf.getBlfLogInfo()].filter((entries) => entries.length > 0);
    // Entries last equally long, so the latest to expire is the latest to have happened. The sort
    // reorders the arrays it is given and makes no copies.
    groups.items = filled.map((entries) => entries.sort((a, b) => b.expiration - a.expiration));
    tipView.visible = filled.length === 0;
    deleteBtn.visible = filled.length > 0;
  }
}
