-- Daily levels and crosswords are reported to our server like any level: one start, one end, and the words in between.
require "way/daily"
require "way/dive"

local function checkLevel(chain, number)
    local started, completed = biReports "level_started", biReports "level_completed"
    check(#started == 1 and #completed == 1, #started .. " starts, " .. #completed .. " ends")
    local words = biReports "word_selected"
    for _, event in ipairs{started[1], completed[1], words[1], words[#words]} do
        check(event.chain == chain and event.chain_level_number == number, event.chain .. event.chain_level_number)
        check(event.level_id == started[1].level_id)
    end
    check(started[1].open_number == 1 and completed[1].open_number == 1)
    check(#completed[1].words_selected == #words and #words == completed[1].total_words)
    check(saved("_LevelPlayTime_" .. started[1].level_id) == nil)
    return completed[1]
end

comeBack(21)
playToday()
check(checkLevel("daily", 0).daily_level_score == 3)

onTheMap()
startDiveLevel()
solveCrossword()
checkLevel("crossword", 1)
