-- A dictionary keeps the words that were found, and tells what they mean.
require "way/player"

local server = "https://words.test/"
local meanings = {
    en = "Here stands what the word means, in a sentence or two.",
    de = "Hier steht, was das Wort bedeutet, in ein oder zwei Sätzen.",
    ru = "Здесь написано, что значит это слово, в одном или двух предложениях.",
}

for _, screen in ipairs(screens) do
    beginOn(screen)
    remote("meaning_words", {url_to_server = server .. "{lang}/{word}.json"})
    serve(server .. screen.language, '{"desc":["' .. meanings[screen.language] .. '"]}')
    answerTime(1)
    reach(5)
    look "level"
    swipe(words()[1])
    run(2)
    check(visible "DictionaryButton")
    look "button"
    tap "DictionaryButton"
    run(1)
    look "dictionary"
    tap "InfoButton"
    run(0.9)
    look "loading"
    run(1.5)
    check(text "Meaning" == meanings[screen.language])
    look "meaning"
    tap "WordMeaning.Play"
    run(1)
    check(#dialogs() == 0, "a dialog is still open")
end
