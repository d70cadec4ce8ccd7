-- Without a host everything is reported, and nothing leaves the machine.
require "way/player"

start{date = "2026-03-01"}
reach(11)
check(#webRequests() == 0, table.concat(webRequests(), " "))
local listing = io.popen("cd '" .. dataFolder() .. "/files/BI' && find . -type f")
for file in listing:lines() do
    check(file:find "^%./WordsSelected", file)
end
listing:close()

check(reports("coins_change")[1].delta == 350)
check(biReports("currency_income")[1].source_name == "coins_on_start")
check(reported "progressionComplete" == 10 and property "unlocked_level" == 10)
local started, completed = biReports "level_started", biReports "level_completed"
check(#started == 11 and #completed == 10)
local found = 0
for number, event in ipairs(completed) do
    check(event.chain == "common" and event.chain_level_number == number - 1)
    check(event.level_id == started[number].level_id)
    check(started[number].open_number == 1 and event.open_number == 1)
    check(#event.words_selected == event.total_words)
    found = found + event.total_words
end
check(#biReports "word_selected" == found and reported "select_word" == found)
