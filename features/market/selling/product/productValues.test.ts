/*
 * Checks the rules for saving a product and its variants, and how form values become a request.
 * The cases start from one valid product and one valid variant and override a few fields, so each
 * row shows just what matters to it. The last two tests follow reserved units through a change of
 * SKU, including a save whose outcome is unknown.
 */
import { rebase } from "core/query/formEdits";
import {
  emptyProduct,
  findProductFault,
  type ProductValues,
  type Variant,
  writeProduct,
} from "./productValues";
import { findVariantFault } from "./VariantSheet";

/**
 * Valid as it stands: a physical product with tracked stock and no variants. The space in the
 * price is accepted, and it reads as 1500.
 */
const honey: ProductValues = { ...emptyProduct, name: "Honey", basePrice: "1 500", stock: "4" };
const jar: Variant = { key: "JAR", orderedSku: "JAR", sku: "JAR", name: "A jar", stock: 10, attributes: {} };

// Each row holds the expected field, or undefined for a valid product, and the changes made to
// `honey`. A sale price equal to the base price passes, while one that is 0.01 higher fails. The
// last row shows that a wrong weight doesn't matter for a digital product.
test.each<[string | undefined, Partial<ProductValues>]>([
  [undefined, {}],
  [undefined, { salePrice: "1500" }],
  [undefined, { trackStock: false, stock: "" }],
  [undefined, { hasVariants: true, variants: [jar], stock: "" }],
  ["name", { name: " H " }],
  ["basePrice", { basePrice: "" }],
  ["basePrice", { basePrice: "1,500" }],
  ["salePrice", { salePrice: "cheap" }],
  ["salePrice", { salePrice: "1500,01" }],
  ["digitalUrl", { productType: "digital", digitalUrl: " " }],
  ["variants", { hasVariants: true }],
  ["stock", { stock: "" }],
  ["weight", { weight: "heavy" }],
  [undefined, { productType: "digital", digitalUrl: "https://a.example", weight: "heavy" }],
])("reports %s as the field that keeps a product from being saved", (field, changes) => {
  expect(findProductFault({ ...honey, ...changes })?.field).toBe(field);
});

// The SKU "jar " counts as a duplicate of "JAR", so neither case nor outer spaces make a SKU
// distinct.
test.each([
  ["sku", { sku: " " }],
  ["sku", { sku: "jar " }],
  ["price", { price: "-1" }],
  ["stock", { stock: "" }],
  [undefined, {}],
])("reports %s as the field that keeps a variant from being saved", (field, changes) => {
  const pot = { sku: "POT", name: "", price: "", stock: "10" };
  expect(findVariantFault({ ...pot, ...changes }, [jar])?.field).toBe(field);
});

test("sends typed numbers as numbers, and empty fields as undefined", () => {
  const draft = writeProduct({ ...honey, salePrice: "12,50", weight: "", digitalUrl: "https://a.example" });
  expect(draft).toMatchObject({ basePrice: 1500, salePrice: 12.5, weight: undefined, digitalUrl: undefined });
});

test("reserved units of a variant don't carry over when its SKU changes", () => {
  const variants = [
    { ...jar, reserved: 4 },
    { ...jar, sku: "CUP", reserved: 4 },
  ];
  // The first variant keeps its SKU and its stock of 10. The second goes from JAR to CUP, so its 4
  // reserved units are taken off: 10 - 4 = 6.
  const draft = writeProduct({ ...honey, hasVariants: true, variants });
  expect(draft.variants?.map(({ stock }) => stock)).toEqual([10, 6]);
});

test("a new SKU whose response was lost isn't saved again with the reserved units", () => {
  const before = { ...honey, hasVariants: true, variants: [{ ...jar, reserved: 4 }] };
  const own = { variants: [{ ...jar, reserved: 4, sku: "CUP" }] };
  const stored = {
    ...before,
    variants: [{ ...jar, key: "CUP", orderedSku: "CUP", sku: "CUP", stock: 6, reserved: 0 }],
  };
  const last = { own, isInDoubt: true };
  const joined = rebase<ProductValues>({ before, own }, stored, { write: writeProduct, last });
  expect(joined.replaced).toEqual([]);
  // Requests are compared instead of form values, because `key`, `orderedSku` and `reserved` are
  // never sent. The stored variant already has 6 units and none reserved, so it must go out with 6
  // again.
  expect(writeProduct({ ...stored, ...joined.own.own })).toEqual(writeProduct(stored));
});
