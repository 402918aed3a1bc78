/*
 * Supplies the page's scope with plain display objects and a small frame for the driver's
 * journeys. The frame's skin is built from the same pieces, and the two declarations make the
 * types known to the scope and to the frames.
 */
import { Alert } from "@/core/ui/Alert";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { Container, type DisplayObject, Group, Rectangle, Shape, skin, TextField } from "@/engine";

declare module "./page/scope" {
  interface Scope {
    fixtures: typeof fixtures;
    SampleFrame: typeof SampleFrame;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SampleFrame: SampleFrame;
  }
}

/** Bare pieces for the driver's own journeys. */
export const fixtures = {
  text: (text: string, x: number, y: number) => new TextField().set({ text, x, y, size: 20 }),

  block: (name: string, x: number, y: number, width = 100, height = 40) =>
    new Shape().rect(0, 0, width, height).fill(0x334466).set({ name, x, y, touchEnabled: true }),

  box(name: string, ...children: DisplayObject[]): Container {
    // Later children lie over earlier ones, so the order of the arguments decides what covers
    // what.
    const box = new Container().set({ name });
    for (const child of children) box.addChild(child);
    return box;
  },

  // Calls `fixtures.box` by its full name because journeys destructure these functions, which
  // would lose `this`.
  window: (height: number, ...children: DisplayObject[]) =>
    fixtures.box("window", ...children).set({ scrollRect: new Rectangle(0, 0, 540, height) }),
};

const frameSkin = skin("SampleFrame", () => {
  const frameGroup = Object.assign(new Group(), { id: "", title: "", closeButton: undefined });
  // The braces stay unfilled on purpose: the sweep is expected to report them.
  frameGroup.addChild(fixtures.block("helpBtn", 0, 100)).on("tap", () => Alert.show("Costs {} gold"));
  frameGroup.addChild(fixtures.block("secondTab", 0, 200));
  return { root: frameGroup, parts: { frameGroup } };
});

export class SampleFrame extends BaseFrame {
  constructor(id: string) {
    super(id, frameSkin);
  }
}
