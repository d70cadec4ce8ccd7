function processWords()
  return table.concat(words, ";")
end
