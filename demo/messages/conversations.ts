/** Messages of customer and store in turn, the customer's first. Names in brackets are attached files. */
export const conversations: Record<"en" | "ru", string[][]> = {
  en: [
    [
      "Hello! Is the blue one in stock?",
      "Good afternoon! Yes, there are three left.",
      "Wonderful, I'll take two",
      "They are in your order. Shall we wrap them?",
      "Yes please, separately",
    ],
    ["When will my order arrive?", "It left this morning. The courier will call an hour before.", "Thank you!"],
    [
      "Everything came in one piece! 🎉",
      "We are so glad! If you have a minute, please tell others in a review.",
      "Already done",
    ],
    [
      "Could you write a name on it? It is a present for my grandmother, she turns ninety and has drunk her tea from the same mug since before I was born. The handle broke last week, and she would not say a word about it, but I saw her glue it together again and again.",
      "What a lovely idea. We engrave up to twelve letters, it takes two days. Which name?",
      "Rosamund",
      "Rosamund it is. We'll send you a picture before we pack it.",
    ],
    ["Does it go into the dishwasher?", "It does, on the lower rack too.", "👍"],
    [
      "I chose the wrong address, can you still change it?",
      "Yes, it has not left yet. Where shall it go?",
      "18 Harbour Street, please, flat 4",
      "Changed.",
    ],
    ["Hi, do you ship abroad?", "We do. To which country?", "Armenia", "Five to seven days, 690 roubles."],
    [
      "One arrived with a chip on the rim",
      "We are sorry! Could you send us a picture?",
      "[chipped-mug.jpg]Here it is",
      "A new one leaves today, keep the old one.",
    ],
    ["Is there a discount for ten?", "From ten on we take 7 % off."],
    ["[voice-en.ogg]", "Two are still there. Shall we set them aside until Friday?"],
    ["Could you send me the sizes?", "[sizes.txt]All of them are in here."],
    ["Are you open on Sunday?"],
    ["[steaming-mug.mp4]Look how it keeps the tea warm!", "Beautiful! May we show it on our page?", "Of course"],
    [
      "We are opening a café and need sixty. Have you got a price list?",
      "[prices.pdf]Good afternoon! These are the prices from ten pieces on.",
      "Thank you, I'll show it to my partner",
    ],
    [
      "[blue-mug.jpg chipped-mug.jpg sizes.txt]I would like one like the first, in the size of the second. What I measured is in the file.",
      "We can make that. It takes three weeks.",
    ],
    ["[blue-mug.jpg chipped-mug.jpg]"],
  ],
  ru: [
    [
      "Здравствуйте! Голубая есть в наличии?",
      "Добрый день! Да, осталось три.",
      "Отлично, возьму две",
      "Добавили в заказ. Упаковать как подарок?",
      "Да, по отдельности, пожалуйста",
    ],
    ["Когда приедет мой заказ?", "Утром передали в доставку. Курьер позвонит за час.", "Спасибо!"],
    ["Всё доехало целым! 🎉", "Мы очень рады! Если найдёте минутку, расскажите об этом в отзыве.", "Уже написала"],
    [
      "Подскажите, пожалуйста, подойдёт ли эта лампа для кабинета с высокими потолками и тёмными стенами? Мы перепробовали уже четыре разных светильника, и каждый раз то слишком жёлто, то слишком ярко, то провод не достаёт до единственной розетки за книжным шкафом.",
      "Подойдёт, если поставить лампочку на 11 Вт с нейтральным светом. Провод два метра, можем заменить на пятиметровый.",
      "Пятиметровый, да!",
      "Заменили. Отправим завтра.",
    ],
    ["Лампочка идёт в комплекте?", "Да, тёплый свет, 8 Вт.", "👍"],
    [
      "Ошиблась адресом, ещё можно поменять?",
      "Да, заказ ещё у нас. Куда доставить?",
      "Набережная, 18, квартира 4",
      "Поменяли.",
    ],
    ["Доставляете в Армению?", "Да, пять–семь дней.", "Супер"],
    [
      "На плафоне трещина",
      "Очень жаль! Пришлёте снимок?",
      "[cracked-lamp.jpg]Вот",
      "Новый отправим сегодня, старый возвращать не нужно.",
    ],
    ["Есть скидка за десять штук?", "От десяти штук скидка 7 %."],
    ["[voice-ru.ogg]", "Две ещё есть. Отложить до пятницы?"],
    ["Можете прислать размеры?", "[sizes-ru.txt]Все здесь."],
    ["Вы работаете в воскресенье?"],
    ["[steaming-mug.mp4]Смотрите, как уютно стало на кухне!", "Красота! Можно показать у нас на странице?", "Конечно"],
    [
      "Открываем кофейню, нужно двадцать светильников. Есть прайс?",
      "[price-list-ru.pdf]Добрый день! Это цены от десяти штук.",
      "Спасибо, покажу партнёру",
    ],
    [
      "[bedside-lamp.jpg cracked-lamp.jpg sizes-ru.txt]Хочу как на первом снимке, но цвета как на втором. Размеры в файле.",
      "Сделаем, это займёт три недели.",
    ],
    ["[bedside-lamp.jpg cracked-lamp.jpg]"],
  ],
};

/** The customers' answers to new messages. */
export const answers: Record<"en" | "ru", [string, ...string[]]> = {
  en: [
    "Thank you, that helps!",
    "Great, then I'll order today",
    "Understood. And how long does delivery take?",
    "👍",
    "Let me ask my husband and come back to you",
  ],
  ru: [
    "Спасибо, теперь понятно!",
    "Отлично, тогда закажу сегодня",
    "Поняла. А сколько идёт доставка?",
    "👍",
    "Посоветуюсь с мужем и вернусь",
  ],
};
