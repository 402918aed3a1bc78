import { ChangeServerFrame, type OnServerChosen } from "./ChangeServerFrame";
import { changeServerSkin } from "./ChangeServerFrame.skin";

/** The server list in the dastra channel's wider layout. */
export class ChangeServerFrameDS extends ChangeServerFrame {
  constructor(onChosen: OnServerChosen) {
    super(onChosen, changeServerSkin(537, 765));
  }
}
