import { iconPath } from "../resources/iconPath";

/** The picture of a function preview, by its `curl`. */
export const previewIconURL = iconPath("preview");
