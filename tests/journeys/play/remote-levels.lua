-- Scripts from the cloud choose levels and change their words; a bad one never keeps the player waiting.
start{saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}}
run(3)
play()
remote("select_main_level_lua_script", "function getNextLevelId() while true do end end")
solve()
runUntil(function() return level() == 2 and #words() > 0 end, 6)
check(#exceptions() > 0, "the broken script is in the log")

-- A word that is taken out of a level is still one that the player can find.
remote("lbs_config", {version = "9.0.0", config = {enabled = true, end_level = 99, level_word_count_min = 2}})
remote("post_process_main_level_lua_script",
    "function processWords() gone = table.remove(words) return table.concat(words, ';') end")
solve()
runUntil(function() return level() == 3 and #words() > 0 end, 6)
check(table.concat(words(), " ") == "not now two", table.concat(words(), " "))
swipe "town"
run(1)
check(saved "_ProgressBonusWordsFound_en" == 1)
