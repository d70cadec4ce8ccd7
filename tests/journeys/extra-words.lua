-- Extra words fill the bottle, a full one brings a prize, and the player can look up what a word means.
local server = "https://words.test/"

local function solveUntil(target)
    while level() < target do
        solve()
        runUntil(function() return level() == target or #words() > 0 end, 10)
    end
    run(1)
end

for _, screen in ipairs{{"en", "1080x1920"}, {"de", "1080x2400"}, {"ru", "1440x1920"}} do
    local language, size = screen[1], screen[2]
    local function show(name)
        picture(name .. "-" .. language .. "-" .. size .. ".png")
        check(#faults() == 0, name .. ": " .. table.concat(faults(), " | "))
    end

    start{language = language, size = size}
    run(6)
    remote("meaning_words", {url_to_server = server .. "{lang}/{word}.json"})
    serve(server, 404)
    play()
    solveUntil(4)

    -- The bottle comes with the first extra word and explains itself.
    swipe(extra())
    run(2.5)
    show "tutorial"
    tap "BlackScreen"
    run(0.5)
    check(text "Chip" == "10%", text "Chip")
    tap "Bottle"
    run(1)
    check(text "BonusWordsDialogController/Content/Panel/Bar" == "1/10")
    show "bottle"
    back()
    run(1)

    -- The last word that was missing.
    save("_CurrentBonusWordsProgreess" .. language, 9)
    local word = extra()
    check(not visible "ExtraWords/Light")
    swipe(word)
    run(2.5)
    check(visible "ExtraWords/Light", "a full bottle shines")
    show "full"
    swipe(word)
    run(1)
    show "repeated"
    tap "Bottle"
    run(1)
    show "prize"
    local coins = tonumber(text "CoinCounter")
    tap "ExtraWords.Take"
    run(0.9)
    show "coins"
    runUntil(function() return not visible "BonusWordsDialogController" end, 4)
    run(1)
    check(text "Chip" == "0%", text "Chip")
    check(tonumber(text "CoinCounter") == coins + 20, text "CoinCounter")

    solveUntil(5)
    swipe(extra())
    run(2.5)
    check(text "Chip" == "10%", text "Chip")

    -- A found word tells its meaning.
    swipe(words()[1])
    run(2)
    serve(server .. language, '{"desc":["A small boat with one sail, made for calm water close to the shore."]}')
    answerTime(1)
    tap "DictionaryButton"
    run(1)
    show "dictionary"
    tap "InfoButton"
    run(0.9)
    show "meaning-loading"
    run(1.5)
    show "meaning"
    tap "WordMeaning.Play"
    run(1)
    check(#dialogs() == 0, "the player is back in the level")
    online(false)
    tap "DictionaryButton"
    run(1)
    tap "InfoButton"
    run(1)
    check(visible "WordMeaning.Play")
    back()
    run(1)
    back()
    run(1)
end
