import { extensionOf, type ResourceType, resourceTypeOf } from "@/engine";

const addedTypes = new Map<string, ResourceType>();

export const UrlUtil = {
  /** The resource type that a URL's ending calls for. */
  getTypeByUrl(url: string): ResourceType {
    return addedTypes.get(extensionOf(url)) ?? UrlUtil.old_getTypeByUrl(url);
  },

  /** The same, without the endings that `defineType` added. */
  old_getTypeByUrl: resourceTypeOf,

  defineType(extension: string, type: ResourceType): void {
    addedTypes.set(extension, type);
  },
};
