/*
 * Draws one row of the server list, with a picture for the server's state and its name, which is
 * muted when the server is closed.
 */
import { image, type PartsOf, skin } from "@/engine";
import { colors, ONE_LINE, rowPlate, valueText } from "@/widgets/theme";
import { LoadingBaseItemRenderer } from "../kit/LoadingBaseItemRenderer";
import { loginArt } from "../kit/loginArt";
import { LoadingManager } from "../LoadingManager";
import { type ServerEntry, ServerState } from "../service/protocol";
import { serverMark } from "./serverGroups";

const serverItemSkin = skin("ServerItem", () => {
  const hotImg = image({ width: 50, height: 26 });
  const nameTxt = valueText({ ...ONE_LINE, textAlign: "left", flex: 1 });
  return { root: rowPlate({ height: 54 }, hotImg, nameTxt), parts: { hotImg, nameTxt } };
});

/** One server of the list. */
export class ServerItemRenderer extends LoadingBaseItemRenderer<ServerEntry, PartsOf<typeof serverItemSkin>> {
  constructor() {
    super(serverItemSkin);
  }

  protected override dataChanged(server: ServerEntry): void {
    const { hotImg, nameTxt } = this.parts;
    // The mark depends on the highest server number: if that is 250, open servers from 246 up are
    // marked new and lower ones hot.
    hotImg.source = loginArt(serverMark(server, LoadingManager.instance.SERVER_MAX_ID));
    nameTxt.text = server.an;
    nameTxt.textColor = server.s === ServerState.Closed ? colors.textMuted : colors.text;
  }
}
