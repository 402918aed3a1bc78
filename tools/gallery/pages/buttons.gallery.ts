/*
 * Lays out the theme's push buttons, icon buttons and tabs in three sections, with a hint at the
 * foot that reports taps. The buttons have no tap handlers of their own here: one listener on the
 * page root catches what bubbles up and writes the label into the hint. The two toggle groups only
 * tie their buttons together and are not placed on the page themselves, so the root has to own
 * their disposal.
 */
import { Button, row, ToggleButtonGroup } from "@/engine";
import {
  backButton,
  closeButton,
  dangerButton,
  helpButton,
  hint,
  linkButton,
  minusButton,
  nextButton,
  page,
  plusButton,
  previousButton,
  primaryButton,
  quietButton,
  RED_DOT,
  roundButton,
  secondaryButton,
  smallButton,
  smallDangerButton,
  smallPrimaryButton,
  smallQuietButton,
  subTabButton,
  tabButton,
} from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { sampleArt, section, spread } from "../samples";

export default defineGalleryPage({
  title: "按钮",
  order: 2,
  build() {
    const report = hint({ name: "report", text: "点击任意按钮", textAlign: "center" });
    const tabs = new ToggleButtonGroup([
      tabButton({ label: "进阶" }),
      tabButton({ label: "幻化", icon: RED_DOT }),
      tabButton({ label: "技能" }),
      tabButton({ label: "未开启" }),
    ]);
    const subTabs = new ToggleButtonGroup(["全部", "装备", "材料", "稀世珍宝"].map((label) => subTabButton({ label })));
    tabs.selectedIndex = 0;
    subTabs.selectedIndex = 0;
    // Vetoes the change when `currSelectedButton` is the last button, labelled as not yet open.
    // The test goes by position, so a tab appended after it would become the refused one instead.
    tabs.on("changing", (event) => {
      if (tabs.currSelectedButton === tabs.buttons.at(-1)) event.preventDefault();
    });

    const narrow = { width: 152 };
    const root = page(
      { gap: 18 },
      section(
        "操作",
        spread(
          primaryButton({ ...narrow, label: "一键进阶", icon: RED_DOT }),
          secondaryButton({ ...narrow, label: "强化" }),
          dangerButton({ ...narrow, label: "解散仙盟" }),
        ),
        spread(
          quietButton({ ...narrow, label: "取消" }),
          primaryButton({ ...narrow, label: "已满级", enabled: false }),
          secondaryButton({ ...narrow, label: "领取全部离线收益" }),
        ),
        spread(
          smallPrimaryButton({ width: 88, label: "领取", icon: RED_DOT }),
          smallButton({ width: 88, label: "前往" }),
          smallDangerButton({ width: 88, label: "拒绝" }),
          smallQuietButton({ width: 88, label: "查看" }),
          linkButton({ label: "获取途径" }),
        ),
      ),
      section(
        "图标",
        spread(
          roundButton(sampleArt("trophy"), { label: "成就" }),
          roundButton(sampleArt("gift"), { label: "福利", icon: RED_DOT }),
          roundButton(sampleArt("forge"), { label: "炼化", enabled: false }),
          backButton(),
          closeButton(),
        ),
        spread(previousButton(), minusButton(), helpButton(), plusButton(), nextButton()),
      ),
      section(
        "页签",
        row({ gap: 8, justify: "center" }, ...tabs.buttons),
        row({ gap: 8, justify: "center" }, ...subTabs.buttons),
      ),
      report,
    );
    // The target can also be something that is not a button, such as a panel, hence the type test.
    // Buttons with an empty label are reported with the general word for an icon.
    root.on("tap", ({ target }) => {
      if (target instanceof Button) report.text = `点击了${target.label || "图标"}`;
    });
    // Ties both groups to the life of the page, since removing the buttons' rows does not reach
    // the group objects.
    root.own(() => {
      tabs.dispose();
      subTabs.dispose();
    });
    return root;
  },
});
