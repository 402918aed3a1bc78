import { DisplayObject } from "../display/DisplayObject";
import { Button, type ButtonParts } from "../ui/controls/Button";
import { ToggleButton } from "../ui/controls/ToggleButton";
import { Group } from "../ui/Group";
import { Image } from "../ui/Image";
import { Label } from "../ui/Label";
import { ColumnLayout } from "../ui/layout/ColumnLayout";
import type { Layout } from "../ui/layout/Layout";
import type { LinearOptions } from "../ui/layout/LinearLayout";
import { RowLayout } from "../ui/layout/RowLayout";
import { TileLayout, type TileOptions } from "../ui/layout/TileLayout";
import type { RowClass } from "../ui/list/DataGroup";
import type { ListRow } from "../ui/list/ItemRenderer";
import { List } from "../ui/list/List";
import { Rect } from "../ui/Rect";
import { Scroller } from "../ui/scroll/Scroller";
import type { Props } from "./Props";
import type { Skin } from "./skin";

/** Spread it into props to cover the parent: `image("panel_png", FILL)`, `{ ...FILL, top: 94 }`. */
export const FILL = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/** For scenery, which is cropped rather than stretched: a tall phone would make an egg of the moon. */
export const COVER = { ...FILL, fillMode: "cover" } as const;
export const CENTER = { horizontalCenter: 0, verticalCenter: 0 } as const;

export type GroupProps = Props<Group>;
export type LinearProps = GroupProps & LinearOptions;
export type TileProps = GroupProps & TileOptions;

/** What a container's builder takes: its props if it has any, then its children. */
export type Content<P> = [props: P, ...children: DisplayObject[]] | DisplayObject[];

/** For builders of one's own that take `Content`. */
export function splitContent<P extends object>(content: Content<P>): [props: Partial<P>, children: DisplayObject[]] {
  const entries: readonly unknown[] = content;
  const [first] = content;
  const children = entries.filter((entry) => entry instanceof DisplayObject);
  return [first === undefined || first instanceof DisplayObject ? {} : first, children];
}

/** Children placed by their constraints and coordinates, later ones on top. */
export function group(...content: Content<GroupProps>): Group {
  const [props, children] = splitContent(content);
  const built = withProps(new Group(), props);
  for (const child of children) built.addChild(child);
  return built;
}

export function row(...content: Content<LinearProps>): Group {
  const [props, children] = splitContent(content);
  return group(withLinearLayout(RowLayout, props), ...children);
}

export function column(...content: Content<LinearProps>): Group {
  const [props, children] = splitContent(content);
  return group(withLinearLayout(ColumnLayout, props), ...children);
}

export function tiles(...content: Content<TileProps>): Group {
  const [props, children] = splitContent(content);
  return group(withTileLayout(props), ...children);
}

/** Empty room in a row or column: all that is left over, or what the props ask for. */
export function spacer(props: GroupProps = { flex: 1 }): Group {
  return group(props);
}

export function image(source?: string | Props<Image>, props?: Props<Image>): Image {
  return withProps(new Image(), { ...(typeof source === "string" ? { source } : source), ...props });
}

export function label(text?: string | Props<Label>, props?: Props<Label>): Label {
  return withProps(new Label(), { ...(typeof text === "string" ? { text } : text), ...props });
}

export function rect(props: Props<Rect> = {}): Rect {
  return withProps(new Rect(), props);
}

type Skinned<Control, P extends object> = Omit<Props<Control>, "skin"> & { skin: Skin<P & ButtonParts> };

export function button<P extends object>({ skin, ...props }: Skinned<Button, P>): Button<P> {
  return Object.assign(new Button<P>(skin), props);
}

export function toggleButton<P extends object>({ skin, ...props }: Skinned<ToggleButton, P>): ToggleButton<P> {
  return Object.assign(new ToggleButton<P>(skin), props);
}

/** A window on a group or list. Unless it is given a size, it takes the room that its row or column has left. */
export function scroller<V extends Group>(
  ...content: [viewport: V] | [props: Props<Scroller>, viewport: V]
): Scroller<V> {
  const [props, viewport] = content.length === 1 ? [{} satisfies Props<Scroller>, content[0]] : content;
  const sized = ["width", "height", "maxWidth", "maxHeight"].some((key) => key in props);
  return Object.assign(new Scroller(viewport), sized ? {} : { flex: 1, alignSelf: "stretch" }, props);
}

export type ListProps<T, R extends ListRow<T>> = GroupProps & {
  renderer: RowClass<T, R>;
  requireSelection?: boolean;
  useVirtualLayout?: boolean;
};

/** Rows from top to bottom or, if `horizontal`, from left to right. */
export function list<T, R extends ListRow<T>>({
  renderer,
  horizontal,
  ...props
}: ListProps<T, R> & LinearOptions & { horizontal?: boolean }): List<T, R> {
  return Object.assign(new List(renderer), withLinearLayout(horizontal ? RowLayout : ColumnLayout, props));
}

export function tileList<T, R extends ListRow<T>>({ renderer, ...props }: ListProps<T, R> & TileOptions): List<T, R> {
  return Object.assign(new List(renderer), withTileLayout(props));
}

function withProps<T extends DisplayObject>(target: T, props: Props<T>): T {
  return Object.assign(target, props);
}

function withLinearLayout(
  Kind: new (options: LinearOptions) => Layout,
  { gap, padding, align, justify, ...props }: LinearProps,
): GroupProps {
  return { ...props, layout: new Kind({ gap, padding, align, justify }) };
}

function withTileLayout({ columns, gap, lineGap, padding, justify, ...props }: TileProps): GroupProps {
  return { ...props, layout: new TileLayout({ columns, gap, lineGap, padding, justify }) };
}
