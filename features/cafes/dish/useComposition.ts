/*
 * Keeps what the guest has set up for a dish (count, removed ingredients, extras and note) and
 * derives the line total from it on every render. The form's parts get the values and the
 * functions that change them as one object. Updates that depend on earlier state use the callback
 * form of the setter, so several of them in a row build on one another.
 */
import { useState } from "react";
import type { CafeDish, CafeDishModifier } from "../cafeRecords";
import { type Composition, getLineTotal, type SelectedModifier } from "../cart/cart";

/** State of the dish form. Starts with the cafe's default composition. */
export function useComposition(dish: CafeDish) {
  const [quantity, setQuantity] = useState(1);
  const [removedIngredients, setRemoved] = useState<string[]>([]);
  // The function form computes the defaults on the first render only, so a later change of the
  // dish object doesn't overwrite the guest's choices.
  const [selectedModifiers, setSelected] = useState(() => getDefaults(dish));
  const [note, setNote] = useState("");
  const composition: Composition = { dish, quantity, removedIngredients, selectedModifiers, note };

  const toggleIngredient = (name: string) =>
    setRemoved((now) => (now.includes(name) ? now.filter((other) => other !== name) : [...now, name]));

  const toggleModifier = (modifier: CafeDishModifier) =>
    setSelected((now) => {
      const others = now.filter((selected) => selected.modifier.id !== modifier.id);
      // A shorter list means that the extra was selected and is now removed; otherwise it is added
      // with quantity 1. From [A, B], toggling A leaves [B] (1 < 2), while toggling C gives [A, B,
      // C] (2 is not < 2).
      return others.length < now.length ? others : [...now, { modifier, quantity: 1 }];
    });

  // Changes an extra that is already selected. An id that isn't in the selection leaves the
  // entries as they are, so this can't add one.
  const updateModifierQuantity = (id: number, quantity: number) =>
    setSelected((now) =>
      now.map((selected) => (selected.modifier.id === id ? { ...selected, quantity } : selected)),
    );

  return {
    ...composition,
    total: getLineTotal(composition),
    setQuantity,
    setNote,
    toggleIngredient,
    toggleModifier,
    updateModifierQuantity,
  };
}

export type Composing = ReturnType<typeof useComposition>;

const getDefaults = ({ modifiers }: CafeDish): SelectedModifier[] =>
  modifiers
    .filter(({ isDefault, isAvailable }) => isDefault && isAvailable)
    .map((modifier) => ({ modifier, quantity: 1 }));
