/*
 * Draws one place of the hub: its picture, a row of round buttons for the pages shown there, and a
 * prize if the area names one. The buttons are chosen while the skin is built, but whether the
 * edition still runs and the page's switch is open is tested again at each tap. A tap that passes
 * opens the page in DemonDispalySixthFrame.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { isopen } from "@/core/switches/switchTests";
import { Component, column, group, image, type PartsOf, row, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { ONE_LINE, outlinedText, roundButton } from "@/widgets/theme";
import { demonArt, sixthPicture } from "../demonArt";
import { isStillOn } from "../isStillOn";
import type { DemonPage } from "../protocol";
import { DEMON_EVENTS } from "../redPoints";
import { demonPages, isPageShown, sixthSwitch } from "../views/demonPages";
import type { HubArea } from "./areas";

/** By which its picture stands above it. */
const RISE = 22;
const SIZE = { width: 222, height: 168 } as const;

/** Opens a page of the hub. Its dot is that of the page. */
function pageButton(page: DemonPage) {
  const button = roundButton(demonArt.page(page), `dd_page_${page}`, { name: `demonBtn${page}` });
  const switchId = sixthSwitch(page);
  const { check } = demonPages[page];
  button.on("tap", () => {
    // isStillOn goes first and tells the player why when it fails, so the switch is asked only
    // while the display is open to him. A page without a switch passes.
    if (isStillOn() && (switchId === undefined || isopen(switchId))) void App.ui.open("DemonDispalySixthFrame", page);
  });
  // A page without a check keeps a button without a dot.
  if (check) bindRedPoint(button, check, DEMON_EVENTS);
  return button;
}

/**
 * Each item gets a skin of its own, because the parts depend on its place and area.
 */
const itemSkin = (place: number, { pages, tid }: HubArea) =>
  skin("DemonDispalySixthItem", () => {
    const buttons = row({ horizontalCenter: 0, bottom: 0, gap: 4 }, ...pages.filter(isPageShown).map(pageButton));
    const prize = goodsItem({ size: 46 });
    const prizeTxt = outlinedText("dd_hub_prize", { ...ONE_LINE, size: 14 });
    const prizeGroup = column(
      { right: 0, top: 22, gap: 2, align: "center", visible: tid !== undefined },
      prize,
      prizeTxt,
    );
    if (tid) prize.data = new GoodsInfo(tid, 1);
    const root = group(
      SIZE,
      image({ source: sixthPicture(`place_${place}`), horizontalCenter: 0, top: -RISE }),
      prizeGroup,
      buttons,
    );
    return { root, parts: { buttons } };
  });

/** A place of the hub with the ways to its pages. */
export class DemonDispalySixthItem extends Component<PartsOf<ReturnType<typeof itemSkin>>> {
  /** @param place Counted from 1. */
  constructor(place: number, area: HubArea) {
    super(itemSkin(place, area));
    this.set({ x: area.x, y: area.y });
  }
}
