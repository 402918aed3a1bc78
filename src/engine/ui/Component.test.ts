/*
 * Checks components through one small card skin, built in two widths so that a swap of skins shows
 * in the measurements. The skin's parts are a label, a pair of rectangles and a timeline, and its
 * two states both alter the label, which lets the tests watch states overlap. Components are used
 * off the stage for skins and states, and on one where creation hooks or the ticker matter.
 */
import { describe, expect, expectTypeOf, it } from "vitest";
import {
  alter,
  Component,
  census,
  group,
  type Label,
  label,
  type PartsOf,
  rect,
  row,
  Stage,
  skin,
  ticker,
  timeline,
  track,
} from "@/engine";

const cardSkin = (width: number) =>
  skin("Card", () => {
    const title = label("一二", { size: 20 });
    // `as const` keeps this a tuple, so `stars[1]` has a definite type below.
    const stars = [rect(), rect()] as const;
    const show = timeline(
      track(title, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 200)),
      track(stars[0], (tween) => tween.wait(100)),
    );
    return {
      root: row({ width, height: 40, top: 5 }, title, ...stars),
      parts: { title, stars, show },
      states: {
        wide: [alter(title, { width: 90, textColor: 1 })],
        disabled: [alter(title, { textColor: 2 })],
      },
    };
  });

const narrowSkin = cardSkin(100);
const wideSkin = cardSkin(300);
type CardParts = PartsOf<typeof narrowSkin>;

describe("a component", () => {
  it("has typed, named parts from its field initialisers on, and runs its hook once, children first", () => {
    const log: string[] = [];
    class Card extends Component<CardParts> {
      /**
       * Works because `super(narrowSkin)` has built the skin before field initialisers run.
       */
      readonly heading = this.parts.title.text;
      constructor(readonly id: string) {
        super(narrowSkin);
      }
      protected override childrenCreated(): void {
        log.push(`${this.id} ${this.heading}`);
      }
    }
    const outer = new Card("outer");
    // The plain group in between shows that the search for inner components passes through
    // ordinary containers.
    outer.addChild(group(new Card("inner")));
    expect(log).toEqual([]);

    const stage = new Stage();
    // Joining, leaving and joining again must still log each card once.
    stage.addChild(outer).removeFromParent();
    stage.addChild(outer);
    expect(log).toEqual(["inner 一二", "outer 一二"]);
    expect([outer.parts.title.name, outer.parts.stars[1].name]).toEqual(["title", "stars1"]);

    // These are checked by the compiler: a misspelt part or prop does not build.
    expectTypeOf(outer.parts.title).toEqualTypeOf<Label>();
    expectTypeOf<keyof Card["parts"]>().toEqualTypeOf<"title" | "stars" | "show">();
    // @ts-expect-error: there is no such part
    expect(outer.parts.titel).toBeUndefined();
    // @ts-expect-error: there is no such prop
    row({ gapp: 4 });
  });

  it("layers states and takes them back, leaving automatic sizes automatic", () => {
    const card = new Component(narrowSkin);
    const { title } = card.parts;
    const plain = title.textColor;
    card.set({ currentState: "wide", enabled: false });
    // Both states apply: the width comes from "wide", while "disabled" comes later and wins the
    // colour.
    expect([title.width, title.textColor]).toEqual([90, 2]);
    card.enabled = true;
    expect(title.textColor).toBe(1);
    card.currentState = "";
    // Two characters became one, so a width of 20 proves that the label measures itself again; a
    // restored fixed number would not follow the text.
    title.text = "一";
    expect([title.width, title.textColor]).toEqual([20, plain]);
  });

  it("swaps its skin, keeping its state, its own children and what it was told itself", () => {
    const card = new Component(narrowSkin).set({ height: 77, currentState: "wide" });
    const extra = card.addChild(rect());
    const oldTitle = card.parts.title;
    expect([card.width, card.top]).toEqual([100, 5]);
    card.skin = wideSkin;
    // The width follows the new skin, 77 was set on the card itself and outlasts the skin's 40,
    // and 90 shows "wide" applied to the new title.
    expect([card.width, card.height, card.parts.title.width]).toEqual([300, 77, 90]);
    // The skin's root goes in at index 0, which keeps the card's own child at 1.
    expect([oldTitle.disposed, card.getChildIndex(extra)]).toEqual([true, 1]);
  });

  it("plays a timeline track by track, and leaves nothing behind when disposed halfway", () => {
    const stage = new Stage();
    // Taken with the stage already there, so only what the card adds can make a difference.
    const before = census();
    const card = stage.addChild(new Component(narrowSkin));
    const { show, title, stars } = card.parts;
    const heard: unknown[] = [];
    show.on("itemComplete", (target) => heard.push(target)).on("complete", () => heard.push("complete"));
    show.play();
    ticker.step(50);
    show.play();
    ticker.step(500);
    // The star's track ends at 100 ms and the title's at 200, and the second `play()` adds no
    // second set of reports.
    expect(heard).toEqual([stars[0], title, "complete"]);

    show.play();
    card.dispose();
    ticker.step(500);
    expect(heard).toHaveLength(3);
    expect(census()).toEqual(before);
  });
});
