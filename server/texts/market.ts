/*
 * Gives the Russian and Hindi wording for what the server says about shops, their products, plans
 * and orders. Each English text is the key to a pair, Russian first and Hindi second. The table is
 * spread into translations in index.ts, where it shares one flat set of keys with the other
 * topics. Short keys such as Basic, Pro and Plus are therefore taken for the whole server, and a
 * topic spread later with the same key would replace the pair.
 */
import type { Translations } from "../core/texts";

/**
 * Names in braces are placeholders and stand unchanged in both translations, though their place in
 * the sentence may move. The Russian wording spares the inserted value any grammar: “Ваш тариф
 * вмещает товаров: {limit}” reads right with 1, 2 or 5, and «{name}» follows the word for product,
 * which carries the case. The satisfies check compares the entries with Translations but keeps the
 * exact keys in the type, which a plain annotation could widen.
 */
export const marketTexts = {
  "This shop is no longer available": ["Этого магазина больше нет", "यह दुकान अब नहीं है"],
  "You have a shop already": ["У вас уже есть магазин", "आपकी दुकान पहले से है"],
  "You don't have a shop yet": ["У вас пока нет магазина", "आपकी अभी कोई दुकान नहीं है"],
  "This product is no longer available": ["Этого товара больше нет", "यह प्रोडक्ट अब नहीं है"],
  "Your plan has room for {limit} products": [
    "Ваш тариф вмещает товаров: {limit}",
    "आपके प्लान में {limit} प्रोडक्ट आते हैं",
  ],
  Basic: ["Базовый", "बेसिक"],
  Pro: ["Pro", "Pro"],
  Plus: ["Plus", "Plus"],
  "You have this plan already": ["Этот тариф у вас уже есть", "यह प्लान आपके पास पहले से है"],
  "This offer is no longer available": ["Этого предложения больше нет", "यह ऑफ़र अब नहीं है"],
  "The sale price can't be above the usual one": [
    "Цена со скидкой не может быть выше обычной",
    "छूट वाली कीमत सामान्य कीमत से ज़्यादा नहीं हो सकती",
  ],
  "Each variant needs an SKU of its own": [
    "У каждого варианта должен быть свой артикул",
    "हर वेरिएंट का अपना SKU होना चाहिए",
  ],
  "You can't review your own products": ["Свои товары оценивают другие", "अपने प्रोडक्ट की समीक्षा दूसरे करते हैं"],
  "Please choose at least one product": ["Выберите хотя бы один товар", "कृपया कम से कम एक प्रोडक्ट चुनें"],
  "These products can't be ordered together": [
    "Эти товары нельзя заказать вместе",
    "ये प्रोडक्ट एक साथ ऑर्डर नहीं हो सकते",
  ],
  "This is your own shop": ["Это ваш собственный магазин", "यह आपकी अपनी दुकान है"],
  "There is not enough of “{name}” any more": [
    "Товара «{name}» уже не хватает",
    "“{name}” अब पर्याप्त मात्रा में नहीं है",
  ],
  "Please choose a variant of “{name}” on its page": [
    "Выберите вариант товара «{name}» на его странице",
    "“{name}” का विकल्प उसके पेज पर चुनें",
  ],
  "Please enter the delivery address": ["Укажите адрес доставки", "कृपया डिलीवरी का पता लिखें"],
  "Only prices in RUB can be paid in QMX": [
    "В QMX можно оплатить только цены в рублях",
    "QMX में केवल RUB की कीमतें चुकाई जा सकती हैं",
  ],
  "This order is not there": ["Такого заказа нет", "ऐसा कोई ऑर्डर नहीं है"],
  "The order can't go that way any more": [
    "Так изменить заказ уже нельзя",
    "ऑर्डर को अब इस तरह नहीं बदला जा सकता",
  ],
  "Order {about}": ["Заказ {about}", "ऑर्डर {about}"],
  "Shop plan: {about}": ["Тариф магазина: {about}", "दुकान का प्लान: {about}"],
  "Promotion: {about}": ["Продвижение: {about}", "प्रमोशन: {about}"],
  "New order": ["Новый заказ", "नया ऑर्डर"],
  "Order {number} for {amount} {currency}": [
    "Заказ {number} на {amount} {currency}",
    "ऑर्डर {number}, कुल {amount} {currency}",
  ],
  "Your order is confirmed": ["Ваш заказ подтверждён", "आपका ऑर्डर पक्का हो गया है"],
  "Your order is paid": ["Ваш заказ оплачен", "आपके ऑर्डर का भुगतान हो गया है"],
  "Your order has been sent": ["Ваш заказ отправлен", "आपका ऑर्डर भेज दिया गया है"],
  "Your order has arrived": ["Ваш заказ доставлен", "आपका ऑर्डर पहुँच गया है"],
  "Order {number}": ["Заказ {number}", "ऑर्डर {number}"],
  "{shop}, order {number}": ["{shop}, заказ {number}", "{shop}, ऑर्डर {number}"],
} satisfies Translations;
