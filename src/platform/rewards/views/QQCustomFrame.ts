/*
 * Wraps the service page in a frame with a single tab, whose page is built by a function.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { QQCustomView } from "./QQCustomView";

/** Customer service. */
export class QQCustomFrame extends TabFrame {
  constructor(id: string) {
    const title = "qqcustom_json.qqcustom_title_png";
    super(id, [{ key: 0, label: "service_tab", title, page: () => new QQCustomView() }]);
  }
}
