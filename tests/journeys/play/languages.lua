-- Each language has its own sequence of levels. A level that is left in the middle is still there later.
start{saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}}
run(3)
local boards = {}
local function board() return level() .. ": " .. table.concat(words(), " ") end
for _ = 1, 2 do
    for _, code in ipairs{"en", "de", "fr", "es", "it", "pt", "ru", "uk"} do
        language(code)
        run(1)
        check(screen() == "menu", "the level in the previous language is still open")
        play()
        if not boards[code] then
            swipe(words()[1])
            boards[code] = board()
        end
        check(board() == boards[code], code .. " " .. board())
    end
end
