-- A tap on a found word tells what it means, or why not.
start{}
run(6)
play()
local word = words()[1]
swipe(word)
run(2)
remote("meaning_words", {url_to_server = "https://words.test/{lang}/{word}.json"})
run(1)
local function openMeaning()
    tap "Word"
    run(1.5)
end
local function closeMeaning()
    tap "WordMeaning.Play"
    run(1)
    check(#dialogs() == 0)
end

online(false)
openMeaning()
check(visible "WordMeaning.NoInternet")
closeMeaning()

online(true)
serve("https://words.test/", 404)
openMeaning()
check(visible "WordMeaning.NotFound")
closeMeaning()

serve("https://words.test/", "no meaning")
openMeaning()
check(visible "WordMeaning.Error")
closeMeaning()

-- Closed while it is still looking: the next look-up does not wait for this one.
answerTime(8)
openMeaning()
check(visible "Loading" and not visible "WordMeaning.Play")
back()
run(1)
answerTime(0)
serve("https://words.test/en/" .. word, '{"desc":["The first meaning", "The second meaning"]}')
openMeaning()
check(text "Meaning" == "The first meaning", text "Meaning")
closeMeaning()

-- What was found once needs no connection.
online(false)
openMeaning()
check(text "Meaning" == "The first meaning", text "Meaning")
closeMeaning()

-- Without a server, this machine's dictionary explains English words, even offline, but no others.
for _, code in ipairs{"en", "de"} do
    start{language = code}
    run(6)
    play()
    online(false)
    swipe(words()[1])
    run(2)
    openMeaning()
    check(visible "WordDescriptionDialogController" == (code == "en") and #webRequests() == 0)
    if code == "en" then
        check(#text "Meaning" > 10)
        picture "from-this-machine.png"
    end
end
