/*
 * Holds the English chapter of each place as plain data, found by slug through `guides`. Title,
 * city and short description appear in lists and are searched; the longer texts are sent only with
 * a single place. Titles and cities also decide which trips are linked to a place, and cities fill
 * a filter, so rewording them changes more than what is read. The import must remain one of types:
 * places.ts loads this table at run time, and a real import back would close a circle.
 */
import type { Guide } from "../places";

/**
 * The type demands all ten places with all their fields, but it accepts an empty string; the
 * guide's test allows that for the city only, as in Braj. “\n” ends a line and “\n\n” a paragraph.
 * In faq each question stands on its own line with the answer on the next, and “\n\n” separates
 * the pairs, so a blank line inside an answer would break that pattern. The order of chapters has
 * no effect: Govardhan is second here but fifth in the guide, because lists follow `places`.
 */
export const en: Guide = {
  vrindavan: {
    title: "Vrindavan",
    city: "Vrindavan",
    shortDescription:
      "A town on the Yamuna where people greet each other with the name of Radha, and every lane ends at a temple.",
    description:
      "Five thousand temples, they say, and nobody has counted them all. Krishna grew up in the groves that stood here, and the town still lives by his day: it wakes with him before dawn, rests at noon and sings him to sleep at night.\n\nBegin at Keshi Ghat when the boats are still tied up. Then follow the bells into the lanes.",
    visitRules:
      "Most temples close from noon until four. Leave your shoes at the door and your camera in the bag: many altars may not be photographed.\nNidhivan is locked at dusk, and nobody stays inside.",
    etiquette:
      "“Radhe Radhe” is hello, thank you and please let me pass. Cover your shoulders and knees, and walk around an altar with your right side towards it.",
    pilgrimageTips:
      "The train stops in Mathura, half an hour away by rickshaw. October to March is mild.\nThe monkeys love glasses. Put yours away; for a packet of biscuits they give them back.",
    practices:
      "Walk once around the town: ten kilometres, two and a half hours, best begun before sunrise.\nSit through one morning service from beginning to end, without going anywhere.",
    faq: "Why does the curtain at Banke Bihari close every minute?\nSo that nobody looks too long. It is said that he would follow them home.\n\nHow many days should I stay?\nThree for the temples. A week to hear the town.",
  },
  govardhan: {
    title: "Govardhan",
    city: "Govardhan",
    shortDescription:
      "A long low hill that a child once held up on one finger. People walk around it barefoot, and nobody hurries.",
    description:
      "When the rains came down in anger, Krishna lifted the hill like an umbrella, and the whole village stood under it for seven days with its cows. Those who love this place don't climb the hill. They walk around it.\n\nOn the way lie quiet ponds: Radha Kund, Kusum Sarovar with its sandstone pavilions, Manasi Ganga in the middle of the town.",
    visitRules:
      "Don't step on the hill, and take no stone home with you, not even a small one.\nThe path is open day and night.",
    etiquette:
      "Some measure the way with their bodies, lying down at every step. Go around them in a wide circle, and quietly.",
    pilgrimageTips:
      "The round is twenty-one kilometres. Start at four in the morning, and you will be back before the heat.\nAt full moon hundreds of thousands walk. It is wonderful, and it is slow.",
    practices:
      "Choose one mantra or one question, and keep it for the whole round.\nSprinkle a few drops on your head at Radha Kund.",
    faq: "Must I go barefoot?\nNo. The path beside the road is soft sand, and many take socks.\n\nWhat if I can't walk that far?\nThere are cycle rickshaws, and a shorter round around half of the hill.",
  },
  braj: {
    title: "The forests of Braj",
    city: "",
    shortDescription:
      "Not one place but a whole country: twelve forests, villages in the dust of cows, and a month of walking.",
    description:
      "Braj has no gate and no centre. It begins where people start to tell you what happened under this very tree. Barsana stands on its hill, Nandgaon looks across from the next one, and between them lie mustard fields and peacocks.\n\nIn autumn pilgrims walk through all of it, two hundred and fifty kilometres in a month, and sleep in tents.",
    visitRules: "The groves are holy as temples are: break no branch, and leave nothing behind.",
    etiquette:
      "You will be asked in for buttermilk. Say yes. Ask before you take a picture of a person or of their kitchen.",
    pilgrimageTips:
      "One day by car shows you Barsana, Nandgaon and Gokul. For the great walk find a group before September, and walk in your shoes at home first.",
    practices:
      "In Raman Reti sit down in the sand, as everybody does there, and be seven years old for an hour.",
    faq: "Where exactly is it?\nAround Mathura, between Delhi and Agra. No pin on a map would be right.",
  },
  mayapur: {
    title: "Mayapur",
    city: "Mayapur",
    shortDescription:
      "Where two rivers meet, a boy was born who taught people to sing in the street. They haven't stopped since.",
    description:
      "In 1486 Chaitanya came into the world here, on an evening when the whole town stood in the river for an eclipse and sang. Today a blue dome rises over the rice fields, and guests from a hundred countries eat together on the floor.\n\nAcross the river lies old Nabadwip with its lanes, sweets and small temples. A ferry takes you there in ten minutes.",
    visitRules:
      "The first service begins at half past four in the morning. Phones are silent in the temple, and bags stay at the entrance.",
    etiquette:
      "There is no meat, alcohol or tobacco here, not in the guest houses either. Whoever sings wants you to sing too.",
    pilgrimageTips:
      "Four hours by car from Kolkata. Book early for February and March: before the full moon of spring thousands walk across all nine islands.",
    practices:
      "Join the evening kirtan. You need no voice, and nobody looks.\nTake the ferry at sunset once, and don't speak.",
    faq: "I don't know the songs. May I come?\nThere are sixteen words. You will know them in a minute.\n\nWhere can I sleep?\nIn guest houses on the grounds, from plain to comfortable.",
  },
  puri: {
    title: "Jagannath Puri",
    city: "Puri",
    shortDescription:
      "The Lord with great round eyes, who leaves His house once a year, so that everybody may see Him.",
    description:
      "Once a year three wooden chariots, tall as houses, roll down the Grand Road, and whoever gets a hand on the rope pulls. They are built anew each time.\n\nOn all other days there is the sea, and the largest kitchen you have ever smelled: hundreds of clay pots on wood fires, and enough for everyone who comes.",
    visitRules:
      "Only Hindus may enter the main temple. Others see it from the roof of the library across the road.\nPhones, cameras and leather stay outside.",
    etiquette: "Food from the temple is shared, and never refused. Rich and poor eat from the same leaf.",
    pilgrimageTips:
      "The festival of the chariots is in June or July; rooms go half a year before. November to February is best for everything else.\nThe sea is strong: bathe where the lifeguards in pointed hats stand.",
    practices:
      "Come to the square at sunset. A man climbs the tower without a rope and changes the flag, as somebody has done every day for centuries.",
    faq: "Why has he no hands?\nThe carver was disturbed before he had finished. So he embraces the world with his eyes.\n\nWhat else is near?\nThe Sun Temple of Konark, an hour along the coast.",
  },
  dwarka: {
    title: "Dwarka",
    city: "Dwarka",
    shortDescription: "The westernmost city of Krishna, who was a king here. The waves come up to the steps.",
    description:
      "The flute player of Vrindavan became a king, and this was his capital: golden, on the edge of the land. The sea has taken it, people say, and left the temple.\n\nIts flag is as long as a street is wide, and is changed several times a day. Each one is somebody's thanks.",
    visitRules: "The temple rests from one to five. Phones and bags are kept for you at the gate.",
    etiquette: "Fifty-six steps lead up from the river. The old people on them go first.",
    pilgrimageTips:
      "There are trains from Ahmedabad. December is clear and windy.\nTake half a day for the island of Bet Dwarka; a bridge leads there now.",
    practices: "Watch the sun go down from the lighthouse, then hear the evening bells from Gomti Ghat.",
    faq: "Can one see the sunken city?\nNot from the shore. Divers have found stone anchors and walls.",
  },
  badrinath: {
    title: "Badrinath",
    city: "Badrinath",
    shortDescription:
      "A painted temple below the snow, a hot spring at its door, and a road that is open for half of the year.",
    description:
      "At three thousand metres the air is thin and the colours are loud. Here Vishnu sat down to meditate, and Lakshmi became a tree to shelter him from the snow.\n\nIn November the doors are closed, a lamp is left burning inside, and the whole town moves down into the valley. In spring they open again, and the lamp, they say, still burns.",
    visitRules:
      "Open from about the beginning of May to the middle of November. Every pilgrim registers before the journey.\nNo pictures inside.",
    etiquette:
      "Bathe in the hot spring before you go in: men and women have their own pools. Soap stays in the bag.",
    pilgrimageTips:
      "Two days by road from Rishikesh, with a night on the way to get used to the height. Pack for winter in June too.\nIn the rains of July and August the road is often closed.",
    practices:
      "Walk to Mana, the last village, three kilometres up the river. Drink tea there, and turn around slowly.",
    faq: "Is the height dangerous?\nFor most people not. Drink plenty of water, climb slowly, and ask your doctor if your heart or lungs are weak.",
  },
  varanasi: {
    title: "Varanasi",
    city: "Varanasi",
    shortDescription:
      "The city that never sleeps because the river doesn't. Go down the steps before the sun does.",
    description:
      "Older than its own stories, Kashi sits on the bank of the Ganga and looks east. In the morning people stand in the water and greet the light. In the evening seven priests lift heavy lamps, and the whole shore holds its breath.\n\nIn between there are silk, wrestling, tea in clay cups, and somebody practising the sitar behind a blue door.",
    visitRules:
      "Nothing but yourself goes into Kashi Vishwanath: phones, pens and bags stay in lockers outside.\nBring your passport.",
    etiquette:
      "At two of the ghats the dead are burned. Stand back, take no pictures, and pay nobody who offers you a better view.",
    pilgrimageTips:
      "October to March. Agree on the price of the boat before you sit down in it, and take one with oars.\nThe lanes are too narrow for cars: choose a room near the river, and carry little.",
    practices: "Send a lamp down the river, for somebody who isn't here any more.",
    faq: "Is the evening ceremony every day?\nYes, at Dashashwamedh Ghat, a little after sunset, in the rain too.\n\nMay I bathe?\nMany do. A handful of water on the head counts as much.",
  },
  srirangam: {
    title: "Srirangam",
    city: "Srirangam",
    shortDescription:
      "A temple as large as a town: seven walls, twenty-one painted gates, and streets with flower sellers in between.",
    description:
      "On an island in the Kaveri Vishnu lies on his serpent and rests. Around him people have built wall after wall for a thousand years, and live between them: behind the fourth gate somebody is hanging up washing.\n\nThe outermost gate is seventy metres high. Count the storeys, then look at the figures. None is there twice.",
    visitRules:
      "Everybody may go as far as the golden roof can be seen; the innermost part is for Hindus.\nShoes stay at the fourth wall. The stones are hot at noon.",
    etiquette: "Men come in a cloth or long trousers, women in a sari or a long dress. Let the singers pass.",
    pilgrimageTips:
      "Tiruchirappalli has an airport, and the island is twenty minutes from there. January and February are pleasant.\nA ticket to the roof shows you all the gates at once.",
    practices:
      "Come at dawn, when an elephant, a cow and a veena player wake the Lord. Later draw a rangoli with those who do it every day.",
    faq: "When is the great festival?\nIn December or January, when the northern door, the gate of heaven, is opened for once.",
  },
  udupi: {
    title: "Udupi",
    city: "Udupi",
    shortDescription:
      "Krishna looks out through a small window here, and there is lunch for everybody who comes.",
    description:
      "A poor man who wasn't let in sang behind the wall, and the wall broke, and Krishna turned round to him. The window is still there, with nine openings, and kings too look through it.\n\nEight monasteries take turns in caring for the temple, two years each. In the evening its tank is full of lamps.",
    visitRules:
      "Men take off their shirts inside. The doors are open from five in the morning until nine at night.",
    etiquette:
      "Lunch is served on the floor, on a leaf. Fold it towards you when you have finished: that means thank you.",
    pilgrimageTips:
      "An hour and a half from the airport of Mangaluru. The sea at Malpe is six kilometres away, and October to February is dry.\nThe dosa was born here. Begin with the plain one.",
    practices:
      "Help to cut vegetables in the great kitchen. Ask in the office in the evening, and come at six.",
    faq: "Does lunch cost anything?\nNo. There is a box, for those who want to feed the next ones.",
  },
};
