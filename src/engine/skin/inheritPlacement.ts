/*
 * Passes the size and constraints of a skin's root to the component wearing it, treating a value
 * that still equals the old root's as inherited and free to replace.
 */
import type { DisplayObject } from "../display/DisplayObject";

const PLACEMENT = [
  "minWidth",
  "maxWidth",
  "minHeight",
  "maxHeight",
  "percentWidth",
  "percentHeight",
  "left",
  "right",
  "top",
  "bottom",
  "horizontalCenter",
  "verticalCenter",
  "flex",
  "alignSelf",
] as const;

type Placement = Pick<DisplayObject, (typeof PLACEMENT)[number]>;

const UNPLACED = { flex: 0, explicitWidth: Number.NaN, explicitHeight: Number.NaN };

/** Gives a component the size and constraints of its skin's root, except those that it has been given itself. */
export function inheritPlacement(component: DisplayObject, root: DisplayObject, oldRoot?: DisplayObject): void {
  const old = oldRoot ?? UNPLACED;
  // An unset size is NaN, which `===` never finds equal to itself, hence Object.is.
  if (Object.is(component.explicitWidth, old.explicitWidth)) component.width = root.explicitWidth;
  if (Object.is(component.explicitHeight, old.explicitHeight)) component.height = root.explicitHeight;
  for (const key of PLACEMENT) inherit(key, component, old, root);
}

function inherit<K extends keyof Placement>(key: K, heir: Placement, old: Partial<Placement>, root: Placement): void {
  // When the root's left goes from 10 to 20, a component at 10 follows and one at 15 stays.
  if (root[key] !== old[key] && heir[key] === old[key]) heir[key] = root[key];
}
