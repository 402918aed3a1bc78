import { type DisplayObject, type List, type ListRow, Tween } from "@/engine";
import { GEventHandler } from "../../events/GEventHandler";

const PULSE_ZOOM = 1.1;
const PULSE_MS = 200;
const BEFORE_OTHER_LISTENERS = 99;

/** A row or button whose skin has a group that can be moved without disturbing the layout around it. */
type Grouped = DisplayObject & {
  readonly parts: { mainGroup: DisplayObject } | { contentGroup: DisplayObject };
};

function groupOf({ parts }: Grouped): DisplayObject {
  return "mainGroup" in parts ? parts.mainGroup : parts.contentGroup;
}

/** Lets a selected row or button swell briefly on an event. It ends with its target. */
class SelectPulse {
  private readonly listeners = new GEventHandler();
  private tween: Tween<DisplayObject> | undefined;

  constructor(private readonly trigger: "tap" | "change") {}

  registerTarget(target: Grouped & { readonly selected: boolean }): void {
    this.dispose();
    const group = groupOf(target);
    const pulse = () => {
      if (!target.selected) return;
      Tween.removeTweens(group);
      this.tween = Tween.get(group).to({ zoom: PULSE_ZOOM }, PULSE_MS).to({ zoom: 1 }, PULSE_MS);
    };
    const priority = this.trigger === "change" ? BEFORE_OTHER_LISTENERS : 0;
    this.listeners.addEnginEvent(target, this.trigger, pulse, this, false, priority);
  }

  dispose(): void {
    this.listeners.dispose();
    this.tween?.stop();
  }
}

/** Pulses when it is tapped while selected. */
export class BaseClickSelTween extends SelectPulse {
  constructor() {
    super("tap");
  }
}

/** Pulses when it becomes the selected row of a list that has a `BaseListSelectPatch`. */
export class BaseItemSelectTween extends SelectPulse {
  constructor() {
    super("change");
  }
}

/** Repeats a list's `change` on its selected row. */
export class BaseListSelectPatch {
  private readonly listeners = new GEventHandler();

  registerTarget<T, R extends ListRow<T>>(list: List<T, R>): void {
    this.listeners.addEnginEvent(list, "change", () => list.getElementAt(list.selectedIndex)?.emit("change"));
  }

  dispose(): void {
    this.listeners.dispose();
  }
}
