/*
 * Collects the Russian and Hindi texts that aren't tied to one section: request errors, sign-in
 * and linked accounts, profiles and friends, files, payments in QMX, donations, messages, rooms,
 * the assistant and reminders. Each English sentence is a key whose value holds Russian first and
 * Hindi second. Some entries are meant to go inside others: “tomorrow” and “in an hour” are lower
 * case because they fit the {when} slot in the middle of a sentence. With “tomorrow” and 50, “It
 * completes by itself {when}, and {amount} QMX are yours.” gives “It completes by itself tomorrow,
 * and 50 QMX are yours.”
 */
import type { Translations } from "../core/texts";

/**
 * Endings of a deal are whole sentences, not joined parts, as word order differs between
 * languages. “Called off” has six forms: no amount, QMX back in the reader's wallet, or QMX
 * returned to somebody else, each with and without the missed deadline. A new outcome needs its
 * own entry. {limit}, {least} and {longest} are filled in, but other limits are plain text, such
 * as 3 to 30 characters, 30 days or 60 seconds, and change in three places. “Осталось дней:
 * {daysLeft}” keeps the number after a colon, so 1 and 5 both read correctly.
 */
export const generalTexts = {
  "Something went wrong on the server. Please try again.": [
    "На сервере что-то пошло не так. Попробуйте ещё раз.",
    "सर्वर पर कुछ गड़बड़ हुई। कृपया फिर से कोशिश करें।",
  ],
  "The server could not read this request": [
    "Сервер не смог прочитать этот запрос",
    "सर्वर इस अनुरोध को पढ़ नहीं सका",
  ],
  "That was too often. Please try again in a minute.": [
    "Слишком много попыток подряд. Попробуйте ещё раз через минуту.",
    "बहुत बार कोशिश हुई। कृपया एक मिनट बाद फिर कोशिश करें।",
  ],
  "The server does not know this address": ["Сервер не знает такого адреса", "सर्वर इस पते को नहीं जानता"],
  "This is too large to send": ["Это слишком большой объём для отправки", "यह भेजने के लिए बहुत बड़ा है"],
  "Please fill in: {field}": ["Заполните поле «{field}»", "कृपया भरें: {field}"],
  "Please check this: {field}": ["Проверьте поле «{field}»", "कृपया जाँचें: {field}"],
  "{field}: at most {longest} characters": [
    "{field}: не больше {longest} символов",
    "{field}: अधिकतम {longest} अक्षर",
  ],
  "Something that was sent is missing or wrong": [
    "Что-то в запросе пропущено или заполнено неверно",
    "भेजी गई जानकारी में कुछ छूटा या गलत है",
  ],
  "Please sign in again": ["Войдите, пожалуйста, снова", "कृपया फिर से साइन इन करें"],
  "You can only do this for yourself": [
    "Это можно сделать только от своего имени",
    "यह आप केवल अपने लिए कर सकते हैं",
  ],
  "Only the community's team can do this": [
    "Это может только команда сообщества",
    "यह केवल समुदाय की टीम कर सकती है",
  ],
  "Wrong email address or password": ["Неверный адрес почты или пароль", "ईमेल पता या पासवर्ड गलत है"],
  "Please enter a valid email address": ["Введите правильный адрес почты", "कृपया सही ईमेल पता लिखें"],
  "This email address already has an account": [
    "С этим адресом почты уже есть аккаунт",
    "इस ईमेल पते से पहले से एक खाता है",
  ],
  "Sign in to Selvara with {provider}": [
    "Войти в Selvara через {provider}",
    "{provider} से Selvara में साइन इन करें",
  ],
  "Who is signing in?": ["Кто входит?", "कौन साइन इन कर रहा है?"],
  "Don't sign in": ["Не входить", "साइन इन न करें"],
  "This page stands in for {provider}. Its people are made up, and nothing leaves this server.": [
    "Эта страница заменяет {provider}. Люди на ней вымышлены, и ничто не покидает этот сервер.",
    "यह पेज {provider} की जगह काम करता है। इसके लोग काल्पनिक हैं और कुछ भी इस सर्वर से बाहर नहीं जाता।",
  ],
  "This sign-in is over. Please start again.": [
    "Этот вход уже завершён. Начните, пожалуйста, заново.",
    "यह साइन इन समाप्त हो चुका है। कृपया फिर से शुरू करें।",
  ],
  "You did not let Selvara in": ["Вы не разрешили вход в Selvara", "आपने Selvara में साइन इन की अनुमति नहीं दी"],
  "Telegram mobile auth is not ready yet": [
    "Telegram ещё не подтвердил вход",
    "Telegram ने अभी साइन इन की पुष्टि नहीं की है",
  ],
  "{email} has an account already. Sign in to it and link {provider} in the settings.": [
    "С адресом {email} уже есть аккаунт. Войдите в него и привяжите {provider} в настройках.",
    "{email} से पहले से एक खाता है। उसमें साइन इन करें और सेटिंग्स में {provider} जोड़ें।",
  ],
  "This {provider} account belongs to somebody else here": [
    "Этот аккаунт {provider} привязан к другому пользователю",
    "यह {provider} खाता यहाँ किसी और से जुड़ा है",
  ],
  "Another {provider} account is linked already. Unlink it first.": [
    "Уже привязан другой аккаунт {provider}. Сначала отвяжите его.",
    "दूसरा {provider} खाता पहले से जुड़ा है। पहले उसे हटाएँ।",
  ],
  "This is your only way to sign in, so it has to stay": [
    "Это ваш единственный способ входа, поэтому его нельзя отвязать",
    "साइन इन करने का यह आपका एकमात्र तरीका है, इसलिए इसे हटाया नहीं जा सकता",
  ],
  "There is no such invite code": ["Такого кода приглашения нет", "ऐसा कोई आमंत्रण कोड नहीं है"],
  "Please enter your name": ["Укажите своё имя", "कृपया अपना नाम लिखें"],
  "Please enter a real date of birth": ["Укажите настоящую дату рождения", "कृपया जन्म की सही तारीख लिखें"],
  "This is no place on Earth": ["Такого места на Земле нет", "पृथ्वी पर ऐसी कोई जगह नहीं है"],
  "You can change your role once in 30 days. Days left: {daysLeft}": [
    "Роль можно менять раз в 30 дней. Осталось дней: {daysLeft}",
    "भूमिका 30 दिनों में एक बार बदली जा सकती है। शेष दिन: {daysLeft}",
  ],
  "A nickname has 3 to 30 letters, digits, dots or underscores": [
    "Никнейм состоит из 3–30 букв, цифр, точек или подчёркиваний",
    "निकनेम में 3 से 30 अक्षर, अंक, बिंदु या अंडरस्कोर होते हैं",
  ],
  "This nickname is taken": ["Этот никнейм уже занят", "यह निकनेम पहले से लिया जा चुका है"],
  "Deleted account": ["Удалённый аккаунт", "हटाया गया खाता"],
  "This person is no longer here": ["Этого человека здесь больше нет", "यह व्यक्ति अब यहाँ नहीं है"],
  "You can't do this with yourself": ["Со своим профилем этого сделать нельзя", "यह आप अपने साथ नहीं कर सकते"],
  "New friend request": ["Новый запрос в друзья", "नया मित्र अनुरोध"],
  "{name} wants to add you as a friend": [
    "{name} хочет добавить вас в друзья",
    "{name} आपको मित्रों में जोड़ना चाहता है",
  ],
  "Your friend is here": ["Ваш друг уже здесь", "आपका मित्र आ गया है"],
  "{name} came with your invitation": [
    "{name} теперь в Selvara по вашему приглашению",
    "{name} आपके आमंत्रण से आए हैं",
  ],
  "50 QMX are yours": ["50 QMX теперь ваши", "50 QMX अब आपके हैं"],
  "A gift from Selvara and the friend who invited you": [
    "Подарок от Selvara и друга, который вас пригласил",
    "Selvara और आपको बुलाने वाले मित्र की ओर से उपहार",
  ],
  "+100 bonus QMX": ["+100 бонусных QMX", "+100 बोनस QMX"],
  "{name} has joined in. Thank you!": [
    "{name} уже общается в Selvara. Спасибо вам!",
    "{name} Selvara में सक्रिय हो गए हैं। धन्यवाद!",
  ],
  "Incoming call": ["Входящий звонок", "इनकमिंग कॉल"],
  "You are friends already": ["Вы уже друзья", "आप पहले से मित्र हैं"],
  "This person can't be reached": ["Связаться с этим человеком нельзя", "इस व्यक्ति से संपर्क नहीं हो सकता"],
  "This request is no longer available": ["Этого запроса больше нет", "यह अनुरोध अब नहीं है"],
  "Please give whole hours from 0 to 23": ["Укажите целые часы от 0 до 23", "कृपया 0 से 23 तक पूरे घंटे लिखें"],
  "This recording can't be read": ["Эту запись не удаётся прочитать", "यह रिकॉर्डिंग पढ़ी नहीं जा सकी"],
  "Please choose a file": ["Выберите файл", "कृपया कोई फ़ाइल चुनें"],
  "This kind of file can't be sent here": [
    "Файл такого вида сюда отправить нельзя",
    "इस तरह की फ़ाइल यहाँ नहीं भेजी जा सकती",
  ],
  "The file is larger than {limit} MB": ["Файл больше {limit} МБ", "फ़ाइल {limit} MB से बड़ी है"],
  "Not enough QMX in your wallet": ["В кошельке недостаточно QMX", "आपके वॉलेट में पर्याप्त QMX नहीं हैं"],
  tomorrow: ["завтра", "कल"],
  "in an hour": ["через час", "एक घंटे में"],
  "It completes by itself {when}, and {amount} QMX are yours.": [
    "Завершится само {when}, и вы получите {amount} QMX.",
    "यह {when} अपने आप पूरा हो जाएगा और {amount} QMX आपके होंगे।",
  ],
  "It waits for your next step. Otherwise it is called off {when}, and {amount} QMX go back.": [
    "Нужен ваш следующий шаг. Иначе {when} всё отменится и {amount} QMX вернутся.",
    "आपके अगले कदम का इंतज़ार है। नहीं तो यह {when} रद्द हो जाएगा और {amount} QMX लौट जाएँगे।",
  ],
  "It waits for your next step. Otherwise it is called off {when}.": [
    "Нужен ваш следующий шаг. Иначе {when} всё отменится.",
    "आपके अगले कदम का इंतज़ार है। नहीं तो यह {when} रद्द हो जाएगा।",
  ],
  "Completed.": ["Завершено.", "पूरा हुआ।"],
  "Completed. You have paid {amount} QMX.": [
    "Завершено. Вы заплатили {amount} QMX.",
    "पूरा हुआ। आपने {amount} QMX चुकाए।",
  ],
  "Completed. {amount} QMX are yours.": [
    "Завершено. Вы получили {amount} QMX.",
    "पूरा हुआ। {amount} QMX आपके हैं।",
  ],
  "Called off.": ["Отменено.", "रद्द हुआ।"],
  "Called off. {amount} QMX are back in your wallet.": [
    "Отменено. {amount} QMX вернулись в ваш кошелёк.",
    "रद्द हुआ। {amount} QMX आपके वॉलेट में लौट आए।",
  ],
  "Called off. {amount} QMX went back.": [
    "Отменено. {amount} QMX возвращены.",
    "रद्द हुआ। {amount} QMX लौटा दिए गए।",
  ],
  "Called off, as nobody went on with it in time.": [
    "Отменено: никто вовремя не сделал следующий шаг.",
    "रद्द हुआ, क्योंकि समय पर अगला कदम नहीं उठाया गया।",
  ],
  "Called off, as nobody went on with it in time. {amount} QMX are back in your wallet.": [
    "Отменено: никто вовремя не сделал следующий шаг. {amount} QMX вернулись в ваш кошелёк.",
    "रद्द हुआ, क्योंकि समय पर अगला कदम नहीं उठाया गया। {amount} QMX आपके वॉलेट में लौट आए।",
  ],
  "Called off, as nobody went on with it in time. {amount} QMX went back.": [
    "Отменено: никто вовремя не сделал следующий шаг. {amount} QMX возвращены.",
    "रद्द हुआ, क्योंकि समय पर अगला कदम नहीं उठाया गया। {amount} QMX लौटा दिए गए।",
  ],
  "Welcome to Selvara": ["Добро пожаловать в Selvara", "Selvara में आपका स्वागत है"],
  "Top-up": ["Пополнение", "बैलेंस में जोड़ा गया"],
  "A gift": ["Подарок", "उपहार"],
  "Thanks from the Selvara team": ["Спасибо от команды Selvara", "Selvara टीम की ओर से धन्यवाद"],
  "Support after a call": ["Поддержка после звонка", "कॉल के बाद सहयोग"],
  "Booking: {about}": ["Запись: {about}", "बुकिंग: {about}"],
  "Donation: {about}": ["Пожертвование: {about}", "दान: {about}"],
  "Donation returned": ["Возврат пожертвования", "दान वापस"],
  "Invited by a friend": ["По приглашению друга", "मित्र के आमंत्रण पर"],
  "{about} has joined in": ["{about} теперь с нами", "{about} अब हमारे साथ हैं"],
  "This project is no longer available": ["Этого проекта больше нет", "यह परियोजना अब नहीं है"],
  "Please give a whole amount of at least {least} QMX": [
    "Укажите целую сумму не меньше {least} QMX",
    "कृपया कम से कम {least} QMX की पूरी राशि दें",
  ],
  "This donation can't be returned any more": [
    "Это пожертвование уже нельзя вернуть",
    "यह दान अब वापस नहीं हो सकता",
  ],
  Photo: ["Фото", "फ़ोटो"],
  Video: ["Видео", "वीडियो"],
  "Voice message": ["Голосовое сообщение", "वॉइस संदेश"],
  "Video message": ["Видеосообщение", "वीडियो संदेश"],
  "Audio transcription": ["Расшифровка аудио", "ऑडियो ट्रांसक्रिप्शन"],
  Contact: ["Контакт", "संपर्क"],
  "A video message lasts up to 60 seconds": [
    "Видеосообщение длится не дольше 60 секунд",
    "वीडियो संदेश 60 सेकंड तक का होता है",
  ],
  "Only voice messages can be transcribed": [
    "Расшифровать можно только голосовое сообщение",
    "केवल वॉइस संदेश को टेक्स्ट में बदला जा सकता है",
  ],
  "This is a sample: a real transcription service would write down here what is said in the recording.": [
    "Это пример: настоящая служба расшифровки записала бы здесь то, что сказано в записи.",
    "यह एक नमूना है: असली ट्रांसक्रिप्शन सेवा यहाँ रिकॉर्डिंग में कही गई बातें लिखती।",
  ],
  "Please give one to five stars": ["Поставьте от одной до пяти звёзд", "कृपया एक से पाँच स्टार दें"],
  "You have written a review already": ["Вы уже написали отзыв", "आप पहले ही समीक्षा लिख चुके हैं"],
  "This message is no longer available": ["Этого сообщения больше нет", "यह संदेश अब नहीं है"],
  "Please write a message": ["Напишите сообщение", "कृपया संदेश लिखें"],
  "Here is what members of the community write about it.": [
    "Вот что об этом пишут участники сообщества.",
    "समुदाय के सदस्य इसके बारे में यह लिखते हैं।",
  ],
  "I found nothing about this in the community's books, news and offers. Ask in other words, or about something else: what is Ekadashi?":
    [
      "В книгах, новостях и предложениях сообщества я ничего об этом не нашёл. Спросите другими словами или о чём-нибудь ещё: например, что такое экадаши?",
      "समुदाय की पुस्तकों, समाचारों और प्रस्तावों में मुझे इस बारे में कुछ नहीं मिला। दूसरे शब्दों में पूछिए या कुछ और पूछिए, जैसे: एकादशी क्या है?",
    ],
  "The assistant can't answer now. Please try again later.": [
    "Помощник сейчас не может ответить. Попробуйте позже.",
    "सहायक अभी उत्तर नहीं दे सकता। कृपया बाद में फिर कोशिश करें।",
  ],
  "This source is no longer available": ["Этого источника больше нет", "यह स्रोत अब नहीं है"],
  "This question is no longer available": ["Этого вопроса больше нет", "यह प्रश्न अब नहीं है"],
  "This room is no longer available": ["Этой комнаты больше нет", "यह कमरा अब नहीं है"],
  "This room is open to its members only": [
    "Эта комната открыта только для её участников",
    "यह कमरा केवल इसके सदस्यों के लिए खुला है",
  ],
  "You were removed from this room. Its owner can invite you again.": [
    "Вас удалили из этой комнаты. Её владелец может пригласить вас снова.",
    "आपको इस कमरे से हटा दिया गया है। इसका मालिक आपको फिर से आमंत्रित कर सकता है।",
  ],
  "You may not do this in this room": [
    "В этой комнате у вас нет такого права",
    "इस कमरे में आपको इसकी अनुमति नहीं है",
  ],
  "Please name the room": ["Назовите комнату", "कृपया कमरे को नाम दें"],
  "This person is in the room already": ["Этот человек уже в комнате", "यह व्यक्ति पहले से कमरे में है"],
  "Only friends can be invited": ["Пригласить можно только друзей", "केवल मित्रों को आमंत्रित किया जा सकता है"],
  "This invitation is not valid any more": ["Это приглашение больше не действует", "यह आमंत्रण अब मान्य नहीं है"],
  "The fast begins: {when}": ["Начало поста: {when}", "उपवास का आरंभ: {when}"],
  "The fast can be broken: {when}": ["Выход из поста: {when}", "पारण का समय: {when}"],
  "The reading begins in 15 minutes": ["Чтение начнётся через 15 минут", "पाठ 15 मिनट में शुरू होगा"],
  "Nothing has been written here yet": ["Здесь пока ничего не написали", "यहाँ अभी कुछ नहीं लिखा गया है"],
  "In the last messages {names} wrote, among other things:": [
    "В последних сообщениях писали: {names}. Среди прочего:",
    "पिछले संदेशों में {names} ने अन्य बातों के साथ लिखा:",
  ],
  "There are no video calls on this server": [
    "На этом сервере нет видеозвонков",
    "इस सर्वर पर वीडियो कॉल नहीं हैं",
  ],
  "This ticket is not there": ["Такого обращения нет", "ऐसा कोई अनुरोध नहीं है"],
} satisfies Translations;
