/*
 * Shows the operator's notices, one tab for each title, with the text of the selected one below.
 * The download starts when the pop-up loads its data, and a waiting text stands there until it
 * ends. Success and failure both go through list, which differs only in the text for having
 * nothing to show.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import { Language } from "@/core/text/Language";
import { column, list, type PartsOf, scroller, skin } from "@/engine";
import { bodyText, insetPanel, popupCloseButton, popupPanel, popupTitle } from "@/widgets/theme";
import { LoadingBaseUI } from "../kit/LoadingBaseUI";
import { modal } from "../kit/pieces";
import { askService } from "../service/askService";
import { answers, type Notice } from "../service/protocol";
import { StopServerTipItem } from "./StopServerTipItem";

const stopServerTipSkin = skin("StopServerTipPop", () => {
  const closeBtn = popupCloseButton();
  const tabList = list({ renderer: StopServerTipItem, horizontal: true, gap: 8, requireSelection: true });
  const contentTxt = bodyText("loginNoticeWait", { lineSpacing: 10 });
  const contentScroller = scroller(column(contentTxt));
  const root = modal(
    popupPanel(
      { height: 500, gap: 10, title: popupTitle("loginNoticeTitle"), close: closeBtn },
      scroller({ height: 46, alignSelf: "stretch" }, tabList),
      insetPanel({ flex: 1, padding: 18 }, contentScroller),
    ),
  );
  return { root, parts: { closeBtn, tabList, contentTxt, contentScroller } };
});

/** The operator's notices, such as when the servers stop. They come from the login service, which keeps running. */
export class StopServerTipPop extends LoadingBaseUI<PartsOf<typeof stopServerTipSkin>> {
  constructor() {
    super(stopServerTipSkin);
  }

  protected override initEvent(): void {
    this.parts.closeBtn.on("tap", this.dispose, this);
    this.parts.tabList.on("change", () => this.showNotice());
  }

  protected override initData(): void {
    askService(LoadingConst.getNoticeUrl(), answers.notices).then(
      (notices) => this.list(notices, "loginNoticeNone"),
      () => this.list([], "loginNoticeFailed"),
    );
  }

  private list(notices: readonly Notice[], emptyKey: string): void {
    // The pop-up may have been closed before the answer came.
    if (this.disposed) return;
    // Written first as a fallback; showNotice replaces it as soon as a notice is selected.
    this.parts.contentTxt.text = Language.getString(emptyKey);
    this.parts.tabList.items = notices;
    this.showNotice();
  }

  private showNotice(): void {
    const { tabList, contentTxt, contentScroller } = this.parts;
    // With no notice selected, the text already there stays, be it the one for no notices or the
    // one for a failure.
    if (tabList.selectedItem) contentTxt.richText = tabList.selectedItem.content;
    // A new notice starts at its top, however far the last one was scrolled.
    contentScroller.scrollV = 0;
  }
}
