/*
 * Shows the text styles, a piece of rich text with a link, and three ways to treat words too long
 * for their box. The story and the hint under it are built ahead of the page because the link
 * handler on one writes to the other. The remaining samples are fixed text.
 */
import { column, escapeMarkup, row } from "@/engine";
import {
  bodyText,
  caption,
  figure,
  gainText,
  heading,
  hint,
  insetPanel,
  ONE_LINE,
  outlinedText,
  page,
  panel,
  title,
  valueText,
  warningText,
} from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { section, spread } from "../samples";

const LONG_NAME = "九天玄女的流光溢彩羽衣";

export default defineGalleryPage({
  title: "文字",
  order: 1,
  build() {
    const followed = hint({ name: "followed", text: "点击链接试试", textAlign: "center" });
    // Mixes colours written in quotes, with 0x and with a bare #, so one paragraph exercises
    // several forms of the markup. The last line passes its tags through escapeMarkup so that they
    // appear as typed and don't turn the greeting bold.
    const story = bodyText({
      name: "story",
      richText: [
        "消耗<font color='#41ff28'>36</font>枚<font color=0xc865ff>【进阶丹】</font>，",
        "可使坐骑的<b>全部属性</b>提升<font size=24 color=#ffab3d stroke=2>12.5%</font>。",
        "材料不足时，请<a href='event:shop'><font color=#48deff><u>前往商店</u></font></a>购买。<br>",
        `玩家的话原样显示：${escapeMarkup("<b>你好</b>")}`,
      ].join(""),
    });
    story.on("link", (link) => {
      followed.text = `打开了 ${link}`;
    });
    // Sets wordWrap after spreading ONE_LINE, so it wins over any value there: the long name may
    // wrap for visible, while shrink and ellipsis turn wrapping off.
    const fitted = (name: string, overflow: "shrink" | "ellipsis" | "visible") =>
      column(
        { flex: 1, gap: 6 },
        hint({ text: name, textAlign: "center" }),
        insetPanel(
          { height: 76, padding: 8, justify: "center" },
          bodyText({ ...ONE_LINE, text: LONG_NAME, overflow, wordWrap: overflow === "visible" }),
        ),
      );

    return page(
      { gap: 24 },
      section(
        "字体样式",
        panel(
          { gap: 16, padding: 16 },
          spread(title("gallery_title"), figure({ text: "战力 86420" })),
          spread(
            heading({ text: "基础属性" }),
            bodyText({ text: "正文内容" }),
            caption({ text: "说明文字" }),
            hint({ text: "小字提示" }),
          ),
          spread(
            valueText({ text: "17200" }),
            gainText({ text: "+2.5%" }),
            warningText({ text: "材料不足" }),
            outlinedText({ text: "云中客" }),
          ),
        ),
      ),
      section("富文本", panel({ padding: 16 }, story, followed)),
      section(
        "放不下的文字",
        row({ gap: 10 }, fitted("换行", "visible"), fitted("缩小", "shrink"), fitted("省略", "ellipsis")),
      ),
    );
  },
});
