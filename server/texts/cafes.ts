/*
 * Gives the cafe messages in Russian and Hindi, from refusals about dishes, tables and orders to
 * short notices such as a table's call. The English text is the key and its value is a pair,
 * Russian before Hindi. The file holds data only; `satisfies` checks it against `Translations` and
 * still keeps the exact English keys in the type of `cafesTexts`.
 */
import type { Translations } from "../core/texts";

/**
 * Names in braces are slots for values and must be spelled alike in the key and both translations:
 * with number 7, “Table {number}” reads “Table 7”, “Стол 7” or “टेबल 7”. Quotation marks around a
 * slot belong to the text and follow the language, as in «{name}» for Russian. Translations carry
 * the sense rather than each word: where the English says somebody else has done it, the Russian
 * speaks of another device.
 */
export const cafesTexts = {
  "This cafe is no longer available": ["Этого кафе больше нет", "यह कैफ़े अब नहीं है"],
  "You have a cafe already": ["У вас уже есть кафе", "आपका कैफ़े पहले से है"],
  "This is for the cafe's staff": ["Это доступно сотрудникам кафе", "यह कैफ़े के कर्मचारियों के लिए है"],
  "This dish is no longer available": ["Этого блюда больше нет", "यह व्यंजन अब नहीं है"],
  "“{name}” is not served now": ["«{name}» сейчас не подают", "“{name}” अभी उपलब्ध नहीं है"],
  "This table is not there": ["Такого стола нет", "ऐसी कोई टेबल नहीं है"],
  "No table has this code": ["Стола с таким кодом нет", "इस कोड की कोई टेबल नहीं है"],
  "Please choose at least one dish": ["Выберите хотя бы одно блюдо", "कृपया कम से कम एक व्यंजन चुनें"],
  "This cafe doesn't serve that way": ["В этом кафе так не обслуживают", "यह कैफ़े इस तरह से सेवा नहीं देता"],
  "Please choose your table": ["Выберите стол", "कृपया अपनी टेबल चुनें"],
  "Please name the address and a phone number": ["Укажите адрес и телефон", "कृपया पता और फ़ोन नंबर लिखें"],
  "Order at this table first": ["Сначала сделайте заказ за этим столом", "पहले इस टेबल पर ऑर्डर करें"],
  "Your order is ready": ["Ваш заказ готов", "आपका ऑर्डर तैयार है"],
  "New order {number}": ["Новый заказ {number}", "नया ऑर्डर {number}"],
  "Somebody else cooks this order already": [
    "Этот заказ уже готовят: его взяли на другом устройстве",
    "यह ऑर्डर बन रहा है: इसे किसी और ने ले लिया है",
  ],
  "Somebody else has done this already": [
    "Это уже сделали на другом устройстве",
    "यह किसी और ने पहले ही कर दिया है",
  ],
  "Guests are at this table: {guests}": ["За этим столом гости: {guests}", "इस टेबल पर मेहमान हैं: {guests}"],
  "There is a table {number} already": ["Стол {number} уже есть", "टेबल {number} पहले से है"],
  "A table calls": ["Вызов со стола", "टेबल से बुलावा"],
  "Table {number}": ["Стол {number}", "टेबल {number}"],
} satisfies Translations;
