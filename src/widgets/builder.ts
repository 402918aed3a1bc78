import type { Props } from "@/engine";

/** Makes the function by which a skin places a widget: `builder(SmallIcon)` gives `smallIcon(props?)`. */
export function builder<Widget extends object>(Kind: new () => Widget) {
  return (props?: Props<Widget>): Widget => Object.assign(new Kind(), props);
}
