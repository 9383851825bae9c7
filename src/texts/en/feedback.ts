/** Product reviews from marketplaces. */
export const feedback = {
  title: "Reviews",
  stars: "stars",
  rating: "Rating",
  notifications: {
    noData: "No data available",
    noDataDescription: "Reviews will appear in the section a couple of hours after publication on the marketplace",
  },
  overview: {
    description: "This section provides information about the evaluation of your products on marketplaces",
    positive: "Positive",
    negative: "Negative",
    allReviews: "All reviews",
    storeRating: {
      title: "Store rating",
      text: "The average rating of all products in the store.",
    },
    productRating: "Product rating",
    newReviews: {
      text: "New reviews",
      tooltip: {
        title: "New reviews",
        text: 'New reviews are uploaded every 2 hours. The reviews remain in the "New" ones until they are read.',
      },
    },
    empty: {
      title: "So far, it's empty",
      description: "Connect your store to see ratings and reviews",
    },
  },
  list: {
    withoutCommentWarn: "You cannot reply to a review without a comment",
    sortFields: {
      rating: "Rating",
      created_at: "Date",
    },
    state: {
      all: "All reviews",
      new: "New",
      viewed: "Viewed",
      completed: "Archive",
    },
    rowBadge: {
      answered: "Answered",
      noAnswer: "Without answer",
    },
    options: {
      star: {
        "5": "5 stars",
        "4": "4 stars",
        "3": "3 stars",
        "2": "2 stars",
        "1": "1 star",
      },
    },
  },
  productRating: {
    sortByRating: "Sort by rating",
    period: {
      week: "In 7 days",
      month: "In 30 days",
      all: "All the time",
    },
  },
  dialog: {
    title: "Review",
    inputPlaceholder: "Write or generate...",
    ai: {
      title: "Generating a response using a neural network",
      inputPlaceholder: "Additional conditions",
      hint: 'For example: "Add emoji to the text" or "Add 1 list to the text", etc.',
      setUpAutoAnswer1: "You can set up auto-replies in",
      setUpAutoAnswer2: " the web version",
      timeoutError: "The neural network is not responding — try again",
    },
    notification: {
      warn: "Please respond to customers politely. Do not write store contacts or links to websites in the response. The marketplace deletes responses with violations.",
    },
  },
  emptyList: {
    title: "It's still empty here",
    text: "Wait until one of the customers leaves a review",
  },
};
