import { App } from "@/core/App";
import { MessageProxy } from "@/core/net/MessageProxy";
import { MakePush, MakeRequest } from "./protocol";

/** Asks for a piece of equipment to be made, and presents it. */
export class MakeMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(MakePush.made, ({ id }) => {
      const piece = App.goods.getGoodsInfoByGoodsId(id);
      if (piece) void App.ui.showPopup("MakeEquipResultPop", piece);
    });
  }

  static make(): void {
    App.socket.sendArgs(MakeRequest.make);
  }
}
