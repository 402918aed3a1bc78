import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { IconTabButton } from "@/widgets/frame/IconTabButton";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { getNewServerBtnUrl } from "../newServerArt";
import { NEW_SERVER_EVENTS, presentLines } from "../newServerLines";
import { NewServerTaskView } from "./NewServerTaskView";

const lineTab = (type: number): Tab => ({
  key: type,
  label: `new_server_${type}`,
  title: "new_server_title",
  name: `new_server_${type}`,
  button: () =>
    new IconTabButton(Language.getString(`new_server_${type}`), (selected) =>
      getNewServerBtnUrl(type, selected ? undefined : "off"),
    ),
  page: () => new NewServerTaskView(type),
  redDot: { check: () => RedPointUtils.checkNewServerByType(type), events: NEW_SERVER_EVENTS },
});

/** The goals for the start on a server, line by line. */
export class NewServerFrame extends TabFrame {
  constructor(id: string) {
    super(id, () => presentLines().map(lineTab));
  }
}
