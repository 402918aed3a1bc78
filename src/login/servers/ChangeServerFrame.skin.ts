/*
 * Lays out the server list pop-up: tabs on the left, the servers of the chosen tab on the right,
 * and below them a row with a retry button for a failed download. The frame fills the lists and
 * switches the notes on and off.
 */
import { CENTER, FILL, group, list, row, scroller, skin } from "@/engine";
import { caption, insetPanel, popupCloseButton, popupPanel, popupTitle, smallButton } from "@/widgets/theme";
import { modal } from "../kit/pieces";
import { ChangeServerItem } from "./ChangeServerItem";
import { ServerItemRenderer } from "./ServerItemRenderer";

/**
 * The size is passed in because two frames share this layout, one at 488 by 762 and a wider one at
 * 537 by 765.
 */
export function changeServerSkin(width: number, height: number) {
  return skin("ChangeServerFrame", () => {
    const closeBtn = popupCloseButton();
    const groupList = list({ renderer: ChangeServerItem, gap: 8, requireSelection: true });
    const serverList = list({ renderer: ServerItemRenderer, gap: 6 });
    const serverScroller = scroller(serverList);
    const emptyTxt = caption("MSG_3", CENTER);
    const errorTxt = caption("loginListFailed", { flex: 1 });
    const retryBtn = smallButton("loginRetry");
    const errorGroup = row({ gap: 8, visible: false }, errorTxt, retryBtn);
    const root = modal(
      popupPanel(
        { width, height, title: popupTitle("MSG_4"), close: closeBtn, padding: 18 },
        row(
          { flex: 1, gap: 10, align: "stretch" },
          scroller({ width: 140 }, groupList),
          group({ flex: 1 }, insetPanel({ ...FILL, padding: 8 }, serverScroller), emptyTxt),
        ),
        errorGroup,
      ),
    );
    return { root, parts: { closeBtn, groupList, serverList, serverScroller, emptyTxt, errorGroup, retryBtn } };
  });
}
