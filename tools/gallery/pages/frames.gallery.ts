/*
 * Offers buttons that open sample frames and popups over the gallery. Frames are opened by id
 * through the interface manager, so `installSamples` runs first in the build; popups are plain
 * functions from `SAMPLE_POPUPS` that are called directly.
 */
import { App } from "@/core/App";
import { tiles } from "@/engine";
import { heading, page, quietButton, secondaryButton, sectionHeading } from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { installSamples, SAMPLE_POPUPS } from "../screens/installSamples";

const FRAMES = {
  SampleTabFrame: "页签界面",
  SampleHubFrame: "多页签",
  SampleVaultFrame: "无货币",
  SamplePictureFrame: "图片页签",
  SampleMarketFrame: "普通界面",
} as const;
/**
 * The type demands a label for each popup, so adding one to `SAMPLE_POPUPS` without a label here
 * does not compile. The buttons follow the order of `SAMPLE_POPUPS`, not of this table.
 */
const POPUPS: Record<keyof typeof SAMPLE_POPUPS, string> = {
  sources: "获取途径",
  attempts: "购买次数",
  catches: "购买抓捕",
  help: "玩法说明",
  preview: "奖励预览",
  previewByKey: "奖励一览",
  attributes: "属性总览",
  specialAttributes: "特殊属性",
  reward: "获得奖励",
  longReward: "大量奖励",
  sweep: "战力碾压",
};

export default defineGalleryPage({
  title: "界面",
  needsGame: true,
  build() {
    installSamples();
    // Widened because `Object.entries` gives its keys as plain strings.
    const labels: Record<string, string> = POPUPS;
    const frames = Object.entries(FRAMES).map(([id, label]) =>
      secondaryButton({ label, width: 156 }).on("tap", () => App.ui.$open(id, [])),
    );
    const popups = Object.entries(SAMPLE_POPUPS).map(([name, open]) =>
      quietButton({ label: labels[name], width: 156 }).on("tap", () => open()),
    );
    return page(
      sectionHeading(heading({ text: "全屏界面" })),
      tiles({ columns: 3, gap: 12 }, ...frames),
      sectionHeading(heading({ text: "弹窗" })),
      tiles({ columns: 3, gap: 12 }, ...popups),
    );
  },
});
