/*
 * Builds a stage with two grouped toggle buttons, a disabled button, a slider and a scrolled list
 * of 1000 numbers, and hands a test two functions on window.controls. One turns a named control
 * into a point to press, the other reads the live controls into plain values that can leave the
 * page. The default export sets window.controls first and then has the layouts validated.
 */
import {
  alter,
  button,
  CENTER,
  column,
  createStage,
  FILL,
  group,
  ItemRenderer,
  label,
  list,
  type PartsOf,
  rect,
  row,
  Slider,
  scroller,
  skin,
  ToggleButtonGroup,
  toggleButton,
  validateLayouts,
} from "@/engine";

declare global {
  interface Window {
    /**
     * Taken from what buildControls returns, so a change to that object reaches the tests' types
     * with no second declaration.
     */
    controls: Awaited<ReturnType<typeof buildControls>>;
  }
}

const tileSkin = skin("Tile", () => {
  const face = rect({ ...FILL, fillColor: 0x2f8f76, radius: 8 });
  const labelDisplay = label({ ...CENTER, size: 22 });
  return {
    root: group({ minWidth: 120, height: 50 }, face, labelDisplay),
    parts: { labelDisplay },
    states: { selected: [alter(face, { fillColor: 0xc8922a })] },
  };
});

const sliderSkin = skin("Slider", () => {
  const track = rect({ left: 0, right: 0, verticalCenter: 0, height: 8, fillColor: 0x405060 });
  const trackHighlight = rect({ verticalCenter: 0, height: 8, fillColor: 0xc8922a });
  const thumb = rect({ width: 30, height: 30, radius: 15, fillColor: 0xffffff });
  return { root: group(track, trackHighlight, thumb), parts: { track, trackHighlight, thumb } };
});

class NumberRow extends ItemRenderer<number, PartsOf<typeof tileSkin>> {
  constructor() {
    super(tileSkin);
  }

  protected override dataChanged(value: number): void {
    this.parts.labelDisplay.text = `${value}`;
  }
}

async function buildControls() {
  const stage = await createStage(document.body);
  const [first, second] = [toggleButton({ skin: tileSkin, label: "A" }), toggleButton({ skin: tileSkin, label: "B" })];
  const tabs = new ToggleButtonGroup([first, second]);
  const locked = button({ skin: tileSkin, label: "Locked", enabled: false });
  const slider = new Slider(sliderSkin);
  // The items are 0 to 999, so a row's text is also its index.
  const numbers = list({ renderer: NumberRow, gap: 10 }).set({ items: Array.from({ length: 1000 }, (_, at) => at) });
  const pane = scroller(numbers);
  const targets = { second, locked, slider, pane };
  const size = { width: stage.stageWidth, height: stage.stageHeight - 100 };
  stage.addChild(column({ ...size, padding: 20, gap: 20 }, row({ gap: 10 }, first, second, locked), slider, pane));
  let lockedTaps = 0;
  locked.on("tap", () => lockedTaps++);

  return {
    /** In page pixels. */
    middleOf(name: keyof typeof targets): [x: number, y: number] {
      // Bounds are in stage units, so they are scaled to page pixels and moved by the canvas's
      // place. With the canvas at left 100, a scale of 0.5 and a control at x 20 that is 600 wide,
      // the middle is 100 + (20 + 300) * 0.5 = 260.
      const { x, y, width, height } = targets[name].getStageBounds();
      const { left = 0, top = 0 } = stage.surface?.canvas.getBoundingClientRect() ?? {};
      const scale = stage.surface?.cssScale ?? 1;
      return [left + (x + width / 2) * scale, top + (y + height / 2) * scale];
    },
    state: () => ({
      tab: tabs.selectedIndex,
      lockedTaps,
      slider: slider.value,
      scrolled: pane.scrollV > 0,
      moving: pane.moving,
      rowSelected: numbers.selectedIndex >= 0,
    }),
  };
}

export default async function showControls(): Promise<void> {
  window.controls = await buildControls();
  validateLayouts();
}
