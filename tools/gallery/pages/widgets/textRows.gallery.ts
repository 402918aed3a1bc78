/*
 * Shows the text row renderers with sample strings, one filled list for each, followed by record
 * rows, a record view and the tip for an empty list. Colours are part of the data: the helpers
 * wrap words in font tags, and the rows receive the finished string.
 */
import { group } from "@/engine";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { RecordAlign, recordView } from "@/widgets/rows/GeneralRecordView";
import {
  BaseBreakOneLineItem,
  BaseCloudItem,
  BaseDoubleLineItem,
  BaseEightTeenPxLab,
  BaseLabelItem,
  BaseSixTeenPxLab,
  GeneralRecordItem,
} from "@/widgets/rows/textRows";
import { insetPanel, page, panel } from "@/widgets/theme";
import { defineGalleryPage } from "../../GalleryPage";
import { filledList } from "./sampleRecords";

/**
 * The text goes into the tag as it is, so it must not contain markup of its own.
 */
const green = (text: string) => `<font color="#41ff28">${text}</font>`;
const drew = (name: string) => `<font color="#48deff">${name}</font> 寻得 <font color="#ff9009">离火羽</font>`;

export default defineGalleryPage({
  title: "条目",
  needsGame: true,
  build() {
    // Built ahead of the page because its records are set by a separate call, which the nested
    // expression below has no room for.
    const records = recordView(460);
    records.setStringRecordData([drew("云中客"), drew("白露")], 5, 1, RecordAlign.Center);
    return page(
      panel(
        filledList(BaseDoubleLineItem, [{ text1: `攻击 ${green("+620")}`, text2: `生命 ${green("+12400")}` }]),
        filledList(BaseBreakOneLineItem, [{ text1: "剑气纵横", text2: `对前方敌人造成${green("180%")}的伤害` }]),
        filledList(BaseCloudItem, ["每日零点重置挑战次数，未用完的次数不会保留到第二天"]),
        filledList(BaseEightTeenPxLab, ["集齐四件可激活套装属性"]),
        filledList(BaseLabelItem, [`已集齐 ${green("3")}/4`]),
        filledList(BaseSixTeenPxLab, ["套装属性对所有角色生效"]),
      ),
      insetPanel(filledList(GeneralRecordItem, [drew("青衫客"), drew("小满")]), records),
      group({ flex: 1 }, emptyListTip()),
    );
  },
});
