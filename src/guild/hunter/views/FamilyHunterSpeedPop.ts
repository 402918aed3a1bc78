/*
 * Lists the members who want help with a box above those who have already got it. Both lists read
 * App.family.hunterInfo: sulist holds the open requests and record the past ones. Tapping a row's
 * button sends the help, drops the entry from sulist and dispatches an event, on which the pop
 * draws itself again from the shared data. The same redraw runs when the help list event arrives.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import {
  bodyText,
  gainText,
  hint,
  ONE_LINE,
  rowPlate,
  sectionHeading,
  smallPrimaryButton,
  spacing,
  textSizes,
} from "@/widgets/theme";
import type { SpeedUpRequest } from "../../model/hunter";
import { HunterRequest } from "../protocol";
import { privilegeRow } from "../rules";

const HEIGHT = 250;

/** Whose box of which kind; nothing for a kind without words. */
function requestText({ privilegeid, position = 0, name = "" }: SpeedUpRequest): string {
  // An unknown privilegeid gives kind 0 and so index -1, which finds no text. Kind 3 takes the
  // third entry, at index 2.
  const kind = privilegeRow(privilegeid)?.sonType ?? 0;
  const text = Language.getString("familyhunter14").split(",")[kind - 1];
  // The result is set as rich text, so the name is escaped to show markup signs in it as plain
  // characters.
  return StringUtil.getString(text, App.family.getNameByLevel(position), escapeMarkup(name));
}

const rowSkin = skin("FamilyHunterSpeedItem", () => {
  const descTxt = bodyText({ flex: 1 });
  const speedBtn = smallPrimaryButton("404");
  return { root: rowPlate({ padding: [spacing.sm, spacing.md] }, descTxt, speedBtn), parts: { descTxt, speedBtn } };
});

/** A member who asks for help with a box. */
class FamilyHunterSpeedItem extends BaseItemRenderer<SpeedUpRequest, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.speedBtn, this.speedUp);
  }

  protected override dataChanged(request: SpeedUpRequest): void {
    this.parts.descTxt.richText = requestText(request);
  }

  /** The request goes at once, without waiting for the server. */
  private speedUp(): void {
    const { data: request } = this;
    const { hunterInfo: hunter } = App.family;
    if (!request) return;
    App.socket.sendArgs(HunterRequest.speedUp, request.boxid);
    // Entries are matched by boxid, and a new array replaces the old one. This must come before
    // the dispatch, as updateView reads sulist when the event reaches it.
    hunter.sulist = hunter.sulist?.filter(({ boxid }) => boxid !== request.boxid);
    DispatcherManager.dispatch(GEvent.FAMILY_HUNTER_SPEED_UP);
  }
}

const logSkin = skin("FamilyHunterSpeedLogItem", () => {
  const descTxt = hint({ flex: 1 });
  const doneTxt = gainText("familyhunter_sped", { ...ONE_LINE, size: textSizes.tiny });
  return { root: rowPlate({ padding: [6, spacing.md] }, descTxt, doneTxt), parts: { descTxt } };
});

/** A member who has been helped. */
class FamilyHunterSpeedLogItem extends BaseItemRenderer<SpeedUpRequest, PartsOf<typeof logSkin>> {
  constructor() {
    super(logSkin);
  }

  protected override dataChanged(entry: SpeedUpRequest): void {
    this.parts.descTxt.richText = requestText(entry);
  }
}

/**
 * The empty tip shares a group of fixed height with the requests, so the pop keeps its size when
 * there are none. The heading sits inside recordGroup and so vanishes together with the records.
 */
const speedSkin = skin("FamilyHunterSpeedPop", () => {
  const requests = list({ renderer: FamilyHunterSpeedItem, gap: spacing.xs });
  const records = list({ renderer: FamilyHunterSpeedLogItem, gap: spacing.xs });
  const emptyTip = emptyListTip("familyhunter_nobody");
  const recordGroup = column(
    { gap: spacing.sm },
    sectionHeading("familyhunter_records"),
    scroller({ height: HEIGHT }, records),
  );
  const frameGroup = popGroup(
    "familyhunter_help",
    group({ height: HEIGHT }, scroller(FILL, requests), emptyTip),
    recordGroup,
  );
  return { root: frameGroup, parts: { frameGroup, requests, records, recordGroup, emptyTip } };
});

/** Whom to help with a box, and who has been helped. */
export class FamilyHunterSpeedPop extends BasePopFrame<PartsOf<typeof speedSkin>> {
  constructor() {
    super("FamilyHunterSpeedPop", speedSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FAMILY_HUNTER_SPEED_UP, GEvent.FAMILY_HUNTER_HELP_LIST], this.updateView);
    // The events announce later changes, so the first drawing is made by hand.
    this.updateView();
  }

  private updateView(): void {
    // Either list may be absent, which counts as empty.
    const { sulist = [], record = [] } = App.family.hunterInfo;
    const { requests, records, recordGroup, emptyTip } = this.parts;
    requests.items = sulist;
    emptyTip.visible = sulist.length === 0;
    records.items = record;
    recordGroup.visible = record.length > 0;
  }
}
