// The names of the pictures of the common widgets. The content build reads this module too, and must draw them all.

export type WidgetArtName =
  | "count_plate"
  | "box_closed"
  | "box_open"
  | "head_ground"
  | "ring_track"
  | "ring_fill"
  | "star_up_face"
  | "star_up_max"
  | "name_plate"
  | "empty_list"
  | "cloud_bullet";

export function widgetArt(name: WidgetArtName): string {
  return `widgets_json.widgets_${name}_png`;
}
