import { type RecordFormOptions, useRecordForm } from "core/query/useRecordForm";
import { useConfirmDiscard } from "core/ui/useConfirmDiscard";
import { useRef, useState } from "react";

/** Like the options of `useRecordForm`. The id is undefined for a new item. */
interface Options<Items, Values, Sent>
  extends Pick<RecordFormOptions<Items, Values, Sent>, "queryKey" | "queryFn" | "invalidates" | "onFailure"> {
  /** The item that is open at the start. */
  first?: number;
  fill: (items: Items, id?: number) => Values;
  write: (values: Values, stored: NoInfer<Values>) => Sent;
  save: (item: NoInfer<Sent>, id?: number) => Promise<unknown>;
  onSaved: (id?: number) => void;
}

/** Form beside a list, for a new item or for the one being edited. */
export function useItemForm<Items, Values extends object, Sent extends object>(
  options: Options<Items, Values, Sent>,
) {
  const { first, fill, write, save, onSaved, ...others } = options;
  const [id, setId] = useState(first);
  /** Like `id`, but also current when an action ends that began with another item. */
  const openId = useRef(first);
  const { forget, ...form } = useRecordForm({
    ...others,
    fill: (items: Items) => fill(items, id),
    write: (values: Values, items) => write(values, fill(items, id)),
    save: (item) => save(item, id),
    isNew: !id,
    onSaved: () => {
      close(id);
      onSaved(id);
    },
  });
  const mayLoseWords = useConfirmDiscard(form.isUnsaved, form.save.isRunning);
  const show = (itemId?: number) => {
    openId.current = itemId;
    forget();
    setId(itemId);
  };
  /** Empties the form if this item is still open in it. */
  const close = (itemId?: number) => {
    if (openId.current === itemId) show();
  };
  return {
    ...form,
    id,
    close,
    /** Resolves to false if the user prefers to keep the unsaved text. */
    open: async (itemId: number) => {
      const isFree = !(form.isUnsaved || form.save.isRunning) || (await mayLoseWords());
      if (isFree) show(itemId);
      return isFree;
    },
  };
}
