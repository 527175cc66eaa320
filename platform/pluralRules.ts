// Some versions of the phones' script engine lack Intl.PluralRules, without which Russian has no right plurals.
import "intl-pluralrules";
