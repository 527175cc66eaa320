/*
 * Lets a form choose its category from a list that is read here. The form owns the value, and a
 * pick is reported as a change of that one field.
 */
import { useRead } from "core/query/useRead";
import type { Form } from "core/ui/FormField";
import { Section } from "core/ui/Section";
import { CategoryChips } from "../CategoryChips";
import type { shopCategoriesQuery } from "../shops/shopsQueries";

interface Props {
  title: string;
  /** The available categories. */
  query: ReturnType<typeof shopCategoriesQuery>;
  form: Form<{ category: string }>;
}

/** Category of a shop or a product. */
export function CategoryField({ title, query, form: { values, change } }: Props) {
  const { data: categories = [] } = useRead(query);
  // While the categories load, after a failure, or if there are none, the whole section is absent.
  if (categories.length === 0) return null;
  return (
    <Section title={title}>
      <CategoryChips
        isRequired
        categories={categories}
        value={values.category}
        onChange={(category) => change({ category })}
      />
    </Section>
  );
}
