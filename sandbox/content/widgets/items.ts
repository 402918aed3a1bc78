import { textBadge } from "@sandbox/content/art/recipes/badge";
import { defineContent } from "@sandbox/content/build/defineContent";
import { IconManager } from "@/core/resources/IconManager";
import { SHARD_MARK } from "@/widgets/items/typeMarks";

export default defineContent({
  texts: { public022: "{}/{}" },
  files: { [IconManager.getTypeIcon(SHARD_MARK.icon)]: textBadge("碎", "violet", { shape: "seal", size: 26 }) },
});
