// Polyfill: some versions of Hermes lack Intl.PluralRules, which is needed for Russian plurals.
import "intl-pluralrules";
